export { Cancelled, Congratulation, PrivateLeague, Refund, Review } from './leagueBanners';
export { BeTheBest, FairPlay, LeaderBoardUpdate, ManOfTheMatch } from './matchBanners';
export { MegaLeague } from './MegaLeague';
