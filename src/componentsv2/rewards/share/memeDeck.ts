import type { InfluencerPost } from '../../../core/records/social';

/** The posts with the user's name in their texts and, where one is given, his own link at their end. */
export const writeMessages = (
  posts: readonly InfluencerPost[],
  teamName = '',
  inviteLink?: string,
): InfluencerPost[] =>
  posts.map((post) => {
    const message = (post.message ?? '').replaceAll('{{team_name}}', teamName);
    if (inviteLink === undefined) return { ...post, message };
    const link = message.indexOf('https');
    return { ...post, message: message.slice(0, Math.max(link, 0)) + inviteLink };
  });

/** Any order as likely as any other. */
export function shuffled<Item>(items: readonly Item[], random = Math.random): Item[] {
  const order = [...items];
  for (let at = order.length - 1; at > 0; at--) {
    const other = Math.floor(random() * (at + 1));
    [order[at], order[other]] = [order[other]!, order[at]!];
  }
  return order;
}
