/*
 * Shows one side of a squad comparison: the avatar above a card with the title, winnings, squad
 * name and total. It keeps no state, so stepping to another squad is left to the caller, who
 * passes new props. Points go through the same `formatPoints` as the player tiles, so a cancelled
 * match shows "-" here too.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import type { MatchStatus } from '../../../core/records/match';
import { vsArrowIcons } from '../../../imagesv2/squad/vsArrowIcons';
import { Avatar } from '../../../ui/Avatar';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { formatPoints } from './ComparisonPlayerTile';

interface ComparisonSideCardProps {
  title?: string;
  photo?: string;
  /**
   * Without it the avatar is disabled and has neither the button role nor a label for screen
   * readers.
   */
  onAvatarPress?: () => void;
  squadName?: string;
  totalPoints: number;
  matchStatus?: MatchStatus;
  /** In rupees, for this league. */
  won?: number;
  isOwn?: boolean;
  /** Undefined if there is only one squad. */
  steps?: { back?: () => void; next?: () => void };
}

export function ComparisonSideCard(props: ComparisonSideCardProps) {
  // `won` is hidden when it is 0 as well as when it is undefined. The `!!` matters, since a bare 0
  // would be rendered outside a text element, which React Native rejects. The squad name is
  // shortened to fit between the arrows: "Squad 2" becomes "S2", and a missing name becomes "-".
  const { title, photo, squadName, totalPoints, matchStatus, won, isOwn, steps } = props;
  return (
    <View style={styles.side}>
      <Pressable
        accessibilityRole={props.onAvatarPress && 'button'}
        accessibilityLabel={props.onAvatarPress && `Profile of ${title}`}
        disabled={!props.onAvatarPress}
        hitSlop={10}
        onPress={props.onAvatarPress}
      >
        <Avatar sm src={photo} />
      </Pressable>
      <View style={[styles.card, isOwn && styles.own]}>
        <TextView smallBold truncate>
          {title}
        </TextView>
        {!!won && (
          <TextView extraSmallBold style={styles.won}>
            {`Won ${won}`}
          </TextView>
        )}
        <View style={styles.row}>
          {steps && <Arrow name="Previous squad" icon="arrowLeft" onPress={steps.back} />}
          <View style={styles.squad}>
            <TextView extraSmall truncate opacity={0.8}>
              {squadName?.replace('Squad ', 'S') ?? '-'}
            </TextView>
            <TextView h2 numberOfLines={1} adjustsFontSizeToFit style={tabular}>
              {formatPoints(totalPoints, matchStatus)}
            </TextView>
          </View>
          {steps && <Arrow name="Next squad" icon="arrowRight" onPress={steps.next} />}
        </View>
      </View>
    </View>
  );
}

interface ArrowProps {
  name: string;
  icon: 'arrowLeft' | 'arrowRight';
  onPress?: () => void;
}

/**
 * A step without a handler leaves a faint, disabled arrow rather than none, so the squad name
 * doesn't shift at the first or last squad.
 */
const Arrow = ({ name, icon, onPress }: ArrowProps) => (
  <IconButton
    accessibilityLabel={name}
    width={32}
    height={44}
    disabled={!onPress}
    style={!onPress && styles.faint}
    onPress={onPress}
  >
    <Icon name={vsArrowIcons[icon]} width={20} height={20} />
  </IconButton>
);

/**
 * The negative margin pulls the card up under the avatar, and `zIndex` keeps it behind. The top
 * padding of 20 exceeds that overlap of 15, which keeps the title clear of the avatar.
 */
const styles = StyleSheet.create({
  side: { flex: 1, alignItems: 'center' },
  card: {
    alignSelf: 'stretch',
    minHeight: 104,
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: -15,
    paddingTop: 20,
    paddingBottom: 8,
    paddingHorizontal: 4,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: palette.divider,
    borderRadius: 8,
    backgroundColor: palette.card,
    zIndex: -1,
  },
  own: { backgroundColor: palette.own },
  row: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  squad: { flex: 1, alignItems: 'center' },
  won: { color: palette.yellow },
  faint: { opacity: 0.5 },
});
