/** Sorts by frequency, then by id. */
export function countReactions(
  reactions: readonly { reactionId: number }[],
): [id: number, count: number][] {
  const counts = new Map<number, number>();
  for (const { reactionId } of reactions) counts.set(reactionId, (counts.get(reactionId) ?? 0) + 1);
  return [...counts].sort(([a, few], [b, many]) => many - few || a - b);
}
