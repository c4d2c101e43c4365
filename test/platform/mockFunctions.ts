/** Replaces all functions with Jest mocks of them. */
export function mockFunctions<Facility extends object>(facility: Facility): jest.Mocked<Facility> {
  return Object.fromEntries(
    Object.entries(facility).map(([name, value]) => [
      name,
      typeof value === 'function' ? jest.fn(value) : value,
    ]),
  ) as jest.Mocked<Facility>;
}
