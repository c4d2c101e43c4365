/** The given implementation with every function recording its calls; a test may put in another. */
export function mockFunctions<Facility extends object>(facility: Facility): jest.Mocked<Facility> {
  return Object.fromEntries(
    Object.entries(facility).map(([name, value]) => [
      name,
      typeof value === 'function' ? jest.fn(value) : value,
    ]),
  ) as jest.Mocked<Facility>;
}
