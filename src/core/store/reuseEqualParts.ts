type Parts = Record<PropertyKey, unknown>;

const hasParts = (value: unknown): value is Parts => typeof value === 'object' && value !== null;

function keepParts(old: unknown, next: unknown): unknown {
  if (!hasParts(old) || !hasParts(next) || old === next) return next;
  if (Array.isArray(old) !== Array.isArray(next)) return next;
  return Array.isArray(old) && Array.isArray(next) ? keepItems(old, next) : keepFields(old, next);
}

/* Both copy nothing before they have found a difference: most of what arrives again is equal. */

function keepItems(old: readonly unknown[], next: readonly unknown[]): readonly unknown[] {
  let isEqual = old.length === next.length;
  let kept: unknown[] | undefined;
  for (let at = 0; at < next.length; at += 1) {
    // Long lists mostly grow at their end.
    if (old[at] === next[at]) continue;
    const part = keepParts(old[at], next[at]);
    if (isEqual) {
      if (Object.is(part, old[at])) continue;
      isEqual = false;
      kept = [...old.slice(0, at), ...next.slice(at)];
    }
    if (part !== next[at]) (kept ??= [...next])[at] = part;
  }
  return isEqual ? old : (kept ?? next);
}

function keepFields(old: Parts, next: Parts): Parts {
  const keys = Object.keys(next);
  let isEqual = keys.length === Object.keys(old).length;
  let kept: Parts | undefined;
  for (let at = 0; at < keys.length; at += 1) {
    const key = keys[at]!;
    const part = keepParts(old[key], next[key]);
    if (isEqual) {
      if (Object.is(part, old[key]) && (part !== undefined || key in old)) continue;
      isEqual = false;
      for (const earlier of keys.slice(0, at)) {
        if (old[earlier] !== next[earlier]) (kept ??= { ...next })[earlier] = old[earlier];
      }
    }
    if (part !== next[key]) (kept ??= { ...next })[key] = part;
  }
  return isEqual ? old : (kept ?? next);
}

/**
 * The new value, in which every part that equals the old one's is that very part: whatever is drawn from
 * it then stays as it is. Meant for records as they come from JSON.
 */
// Parts only give way to equal ones, so the type stays.
export const reuseEqualParts = <Value>(old: Value, next: Value): Value =>
  keepParts(old, next) as Value;
