/** Adds the two stats widgets to the server's order of sections. */
export function orderSpilt(order: readonly string[] = []): string[] {
  if (order.includes('stats1') || order.includes('stats2')) return [...order];
  switch (order.length) {
    case 4:
      return [...order.slice(0, 2), 'stats1', ...order.slice(2, 3), 'stats2', ...order.slice(3)];
    case 3:
      return [...order.slice(0, 1), 'stats1', ...order.slice(1, 2), 'stats2', ...order.slice(2)];
    default:
      return [...order, 'stats1', 'stats2'];
  }
}
