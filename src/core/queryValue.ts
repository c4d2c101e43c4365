/** The value of a query key as it stands in an address. */
export function getQueryValueFromString(name: string, address?: string): string | undefined {
  const key = name.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  return new RegExp(`[?&]${key}=([^&#]*)`).exec(address ?? '')?.[1];
}
