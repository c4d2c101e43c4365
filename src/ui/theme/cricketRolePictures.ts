export const cricketRolePictures: Record<string, number> = {
  'Wicket-Keeper': require('../../imagesv2/playertype/wicket_keeper.svg'),
  Batsman: require('../../imagesv2/playertype/batsman.svg'),
  Bowler: require('../../imagesv2/playertype/bowler.svg'),
  'All-Rounder': require('../../imagesv2/playertype/all_rounder.svg'),
};
