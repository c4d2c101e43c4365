export function isInScrollable(target: unknown): boolean {
  for (let at = target instanceof Element ? target : null; at; at = at.parentElement) {
    const isHigher = at.scrollHeight > at.clientHeight;
    if (isHigher && /auto|scroll/.test(getComputedStyle(at).overflowY)) return true;
  }
  return false;
}
