import type { World } from '../world';

/** Rivals, clubs, notifications, rewards and chats. */
export interface SocialWorld {}

export const makeSocialWorld = (_world: World): SocialWorld => ({});
