import type { InfluencerPost } from '../../../core/records/social';

/**
 * Inserts the user's name. `inviteLink` replaces the first link and all text after it. In a message
 * without a link, it replaces the whole text.
 */
export const personalizeMessages = (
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
