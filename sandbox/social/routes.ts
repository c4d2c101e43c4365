import type { Area } from '../server';

/** "/user/social", "/user/clubs", "/user/season", "/user/rewards", "/user/article", "/user/share" and "/chat". */
export const socialRoutes: Area = (_app, _sandbox) => {};
