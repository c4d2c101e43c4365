/**
 * Maps picture names to the bundled SVG files of the timeline. `TimelineEntry` derives its
 * `picture` type from these keys, so `satisfies` is used to check the values without widening the
 * keys to `string`. The paths are literals because Metro resolves `require` at build time.
 */
export const timelinePictures = {
  corner: require('../../../imagesv2/timeline/corner.svg'),
  yellow_card: require('../../../imagesv2/timeline/yellow_card.svg'),
  red_card: require('../../../imagesv2/timeline/red_card.svg'),
  green_card: require('../../../imagesv2/timeline/green_card.svg'),
  penalty: require('../../../imagesv2/timeline/penalty.svg'),
  substitution: require('../../../imagesv2/timeline/substitution.svg'),
  goal: require('../../../imagesv2/timeline/goal.svg'),
  own_goal: require('../../../imagesv2/timeline/own_goal.svg'),
  end_match: require('../../../imagesv2/timeline/end_match.svg'),
  successful_raid: require('../../../imagesv2/timeline/successful_raid.svg'),
  unsuccessful_raid: require('../../../imagesv2/timeline/unsuccessful_raid.svg'),
  empty_raid: require('../../../imagesv2/timeline/empty_raid.svg'),
} satisfies Record<string, number>;
