type Parts = Record<PropertyKey, unknown>;

const hasParts = (value: unknown): value is Parts => typeof value === 'object' && value !== null;

function reuseParts(old: unknown, next: unknown): unknown {
  if (!hasParts(old) || !hasParts(next) || old === next) return next;
  if (Array.isArray(old) !== Array.isArray(next)) return next;
  return Array.isArray(old) && Array.isArray(next) ? reuseItems(old, next) : reuseFields(old, next);
}

/* Both copy nothing before they have found a difference: most of what arrives again is equal. */

function reuseItems(old: readonly unknown[], next: readonly unknown[]): readonly unknown[] {
  let isEqual = old.length === next.length;
  let copy: unknown[] | undefined;
  for (let index = 0; index < next.length; index += 1) {
    // Long lists mostly grow at their end.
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
 * The new value, in which every part that equals the old one's is that very part: whatever is drawn from
 * it then stays as it is. Meant for records as they come from JSON.
 */
// Parts only give way to equal ones, so the type stays.
export const reuseEqualParts = <Value>(old: Value, next: Value): Value =>
  reuseParts(old, next) as Value;
