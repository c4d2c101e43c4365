type Parts = Record<PropertyKey, unknown>;

const hasParts = (value: unknown): value is Parts => typeof value === 'object' && value !== null;

function reuseParts(old: unknown, next: unknown): unknown {
  if (!hasParts(old) || !hasParts(next) || old === next) return next;
  if (Array.isArray(old) !== Array.isArray(next)) return next;
  return Array.isArray(old) && Array.isArray(next) ? reuseItems(old, next) : reuseFields(old, next);
}

/* Both functions copy nothing until they find a difference, since most responses are equal. */

function reuseItems(old: readonly unknown[], next: readonly unknown[]): readonly unknown[] {
  let isEqual = old.length === next.length;
  let copy: unknown[] | undefined;
  for (let index = 0; index < next.length; index += 1) {
    // Fast path: long lists mostly grow at the end.
    if (old[index] === next[index]) continue;
    const part = reuseParts(old[index], next[index]);
    if (isEqual) {
      if (Object.is(part, old[index])) continue;
      isEqual = false;
      copy = [...old.slice(0, index), ...next.slice(index)];
    }
    if (part !== next[index]) (copy ??= [...next])[index] = part;
  }
  return isEqual ? old : (copy ?? next);
}

function reuseFields(old: Parts, next: Parts): Parts {
  const keys = Object.keys(next);
  let isEqual = keys.length === Object.keys(old).length;
  let copy: Parts | undefined;
  for (let index = 0; index < keys.length; index += 1) {
    const key = keys[index]!;
    const part = reuseParts(old[key], next[key]);
    if (isEqual) {
      if (Object.is(part, old[key]) && (part !== undefined || key in old)) continue;
      isEqual = false;
      for (const earlier of keys.slice(0, index)) {
        if (old[earlier] !== next[earlier]) (copy ??= { ...next })[earlier] = old[earlier];
      }
    }
    if (part !== next[key]) (copy ??= { ...next })[key] = part;
  }
  return isEqual ? old : (copy ?? next);
}

/**
 * Returns the new value, but reuses all parts of the old one that are equal, so that components
 * which use them don't re-render. Only for JSON data.
 */
// Safe cast: parts are only replaced by equal ones.
export const reuseEqualParts = <Value>(old: Value, next: Value): Value =>
  reuseParts(old, next) as Value;
