import type { InfluencerPost } from '../../../core/records/social';

/** The posts with the user's name in their texts and, where one is given, his own link at their end. */
export const writeMessages = (
  posts: readonly InfluencerPost[],
  teamName = '',
  inviteLink?: string,
): InfluencerPost[] =>
  posts.map((post) => {
    const message = (post.message ?? '').replaceAll('{{team_name}}', () => teamName);
    if (inviteLink === undefined) return { ...post, message };
    const link = message.search(/https?:/);
    return { ...post, message: message.slice(0, Math.max(link, 0)) + inviteLink };
  });
