/** Returns the value as it is in the URL, still encoded. */
export function getQueryValueFromString(name: string, url?: string): string | undefined {
  const key = name.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  return new RegExp(`[?&]${key}=([^&#]*)`).exec(url ?? '')?.[1];
}
