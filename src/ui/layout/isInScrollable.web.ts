export function isInScrollable(target: unknown): boolean {
  for (
    let element = target instanceof Element ? target : null;
    element;
    element = element.parentElement
  ) {
    const isHigher = element.scrollHeight > element.clientHeight;
    if (isHigher && /auto|scroll/.test(getComputedStyle(element).overflowY)) return true;
  }
  return false;
}
