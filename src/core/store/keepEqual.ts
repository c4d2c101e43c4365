type Parts = Record<PropertyKey, unknown>;

const hasParts = (value: unknown): value is Parts => typeof value === 'object' && value !== null;

function keepParts(old: unknown, next: unknown): unknown {
  if (!hasParts(old) || !hasParts(next) || old === next) return next;
  const isList = Array.isArray(next);
  if (Array.isArray(old) !== isList) return next;

  let isEqual = true;
  let kept: Parts | undefined;
  const keep = (key: PropertyKey): void => {
    const part = keepParts(old[key], next[key]);
    if (!Object.is(part, old[key])) isEqual = false;
    if (part === next[key]) return;
    kept ??= (isList ? [...next] : { ...next }) as Parts;
    kept[key] = part;
  };

  if (isList) {
    for (let at = 0; at < next.length; at += 1) {
      // Long lists mostly grow at their end.
      if (old[at] !== next[at]) keep(at);
    }
    isEqual &&= old.length === next.length;
  } else {
    const keys = Object.keys(next);
    keys.forEach(keep);
    isEqual &&= keys.length === Object.keys(old).length && keys.every((key) => key in old);
  }
  return isEqual ? old : (kept ?? next);
}

/**
 * The new value, in which every part that equals the old one's is that very part: whatever is drawn from
 * it then stays as it is. Meant for records as they come from JSON.
 */
// Parts only give way to equal ones, so the type stays.
export const keepEqual = <Value>(old: Value, next: Value): Value => keepParts(old, next) as Value;
