import { Image } from 'expo-image';
import { memo, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { RootState } from '../../../core/store';
import { TeamLogo } from '../../../ui/game/TeamLogo';
import { Icon } from '../../../ui/Icon';
import { FooterBackground } from '../../../ui/layout/FooterBackground';
import { LiveRegion } from '../../../ui/LiveRegion';
import { TextView } from '../../../ui/TextView';
import { bold, tabular } from '../../../ui/theme/fonts';
import { icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { TalkBubble } from '../../../ui/tour/TalkBubble';
import { getAllPicks } from '../rules/picks';
import { countTeamPicks, type RealTeam } from '../rules/teams';
import { useSquad, useSquadDispatch } from '../selection/SquadContext';
import { LOW_CREDITS } from '../selection/squadReducer';

interface SquadInfoBarProps {
  /** Undefined until the players are loaded. */
  teamA?: RealTeam;
  teamB?: RealTeam;
  /** True during the tour for new users, until they open another role. */
  tooltipCoachMarkStatus: boolean;
  /** Covers everything but the player count. A tap on that closes the hint. */
  show12PlayerTooltipOneTime: boolean;
  /** Impact matches only. Shows or hides the hint about the twelfth player. */
  set12PlayerTooltip: () => void;
}

export const SquadInfoBar = memo(function SquadInfoBar(props: SquadInfoBarProps) {
  const { teamA, teamB } = props;
  const isFull = useSquad(({ picks, rules }) => getAllPicks(picks).length >= rules.size);
  return (
    <View style={styles.bar}>
      <FooterBackground color={palette.card} />
      <PlayersFigure explain={props.set12PlayerTooltip} />
      <TeamFigure team={teamA} isHintOff={isFull || props.tooltipCoachMarkStatus} />
      <TeamFigure team={teamB} />
      <CreditsFigure />
      <PreviewButton />
      {props.show12PlayerTooltipOneTime && <View style={styles.veil} />}
    </View>
  );
});

function PlayersFigure({ explain }: { explain: () => void }) {
  const count = useSquad(({ picks }) => getAllPicks(picks).length);
  const { size, isImpact } = useSquad(({ rules }) => rules);
  return (
    <Pressable
      accessibilityRole={isImpact ? 'button' : undefined}
      accessibilityLabel={`${count} of ${size} players`}
      accessibilityLiveRegion="polite"
      // `disabled` would be read out with each pick.
      focusable={isImpact}
      onPress={isImpact ? explain : undefined}
      style={styles.cell}
    >
      <Figure label="Players" isEnough={count >= size}>
        <TextView style={[tabular, styles.figure]}>
          {count}
          <TextView extraSmall opacity={0.6}>{`/${size}`}</TextView>
        </TextView>
        {isImpact && <Icon name={icons.help} fillColor={palette.help} width={16} height={16} />}
      </Figure>
    </Pressable>
  );
}

interface TeamFigureProps {
  team?: RealTeam;
  isHintOff?: boolean;
}

function TeamFigure({ team, isHintOff }: TeamFigureProps) {
  const count = useSquad(({ teams }) => countTeamPicks(teams, team));
  const { size, maxPerTeam } = useSquad(({ rules }) => rules);
  const isHinted = useSquad(({ hints }) => hints.includes('team'));
  return (
    <View
      accessible
      accessibilityLabel={team && `${count} from ${team.team_short_name}`}
      style={styles.cell}
    >
      <Figure label={team?.team_short_name} isEnough={count >= size - maxPerTeam}>
        <TeamLogo uri={team?.team_logo} size={20} />
        <TextView style={[tabular, styles.figure]}>{team ? count : '–'}</TextView>
      </Figure>
      {isHinted && !isHintOff && count === maxPerTeam && (
        <Hint>{`You can select max ${maxPerTeam} players from each Team`}</Hint>
      )}
    </View>
  );
}

const CREDITS_HINT_MAX_PICKS = 10;

function CreditsFigure() {
  const credits = useSquad(({ creditsLeft }) => creditsLeft);
  const isHinted = useSquad(
    ({ hints, picks, creditsLeft, teams, rules }) =>
      hints.includes('credits') &&
      creditsLeft <= LOW_CREDITS &&
      getAllPicks(picks).length <= CREDITS_HINT_MAX_PICKS &&
      // There is only room for one hint. The one about a full team has priority.
      !(hints.includes('team') && Object.values(teams).includes(rules.maxPerTeam)),
  );
  return (
    <View style={styles.cell}>
      {/* Without the hint, which would repeat the credits when it appears and disappears. */}
      <LiveRegion accessible accessibilityLabel={`${credits} credits left`} style={styles.content}>
        <Figure label="Cr Left" isEnough={credits >= 0}>
          <TextView style={[tabular, styles.figure]}>{credits}</TextView>
        </Figure>
      </LiveRegion>
      {isHinted && <Hint>{`Credits left is ${credits}`}</Hint>}
    </View>
  );
}

function PreviewButton() {
  const isCricket = useSquad(({ rules }) => rules.sport === 'cricket');
  const isPreview = useSquad((squad) => squad.isPreview);
  const dispatch = useSquadDispatch();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={isPreview ? 'Pick Squad' : 'Preview'}
      onPress={() => dispatch({ type: 'setPreview', isPreview: !isPreview })}
      style={styles.cell}
    >
      <View style={styles.toggle}>
        {isPreview ? (
          <Image
            source={require('../../../imagesv2/squad/pick-players.svg')}
            style={styles.picture}
          />
        ) : (
          <Icon name={isCricket ? icons.ground : icons.court} width={24} height={24} />
        )}
        {isPreview && (
          <TextView extraSmallBold lineHeight={14}>
            Pick
          </TextView>
        )}
        <TextView extraSmall lineHeight={14}>
          {isPreview ? 'Squad' : 'Preview'}
        </TextView>
      </View>
    </Pressable>
  );
}

interface FigureProps {
  label?: string;
  isEnough: boolean;
  children: ReactNode;
}

const Figure = ({ label, isEnough, children }: FigureProps) => (
  <>
    <View style={styles.line}>{children}</View>
    <TextView extraSmall truncate opacity={0.6}>
      {label}
    </TextView>
    <View style={[styles.state, isEnough && styles.enough]} />
  </>
);

/** Shown above its cell, or above the "Proceed" button. Hidden if that button has a hint. */
function Hint({ children }: { children: string }) {
  const isComplete = useSquad(({ picks, rules }) => getAllPicks(picks).length >= rules.size);
  const isFull = useSquad(({ hints }) => hints.includes('size'));
  const isTour = useSelector(({ userReducer }: RootState) => userReducer.tooltipCoachMarkStatus);
  if (isComplete && (isFull || isTour)) return null;
  return (
    <View style={[styles.hint, isComplete && styles.aboveProceed]}>
      <TalkBubble placement={isComplete ? undefined : 'bottom'} width={180} text={children} />
    </View>
  );
}

const glow = (colour: string) => ({ backgroundColor: colour, boxShadow: `0 0 6px ${colour}99` });

const styles = StyleSheet.create({
  bar: {
    height: 80,
    flexDirection: 'row',
    borderTopWidth: 1,
    borderTopColor: palette.hairline,
    backgroundColor: palette.card,
  },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  content: { alignItems: 'center' },
  line: { height: 24, flexDirection: 'row', alignItems: 'center', gap: 4 },
  figure: { fontFamily: bold, fontSize: 18 },
  state: { width: 50, height: 4, marginTop: 8, borderRadius: 2, ...glow('#FF0000') },
  enough: glow(palette.secondary),
  toggle: {
    width: 64,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: palette.emptyState,
  },
  picture: { width: 24, height: 24 },
  hint: {
    position: 'absolute',
    bottom: 84,
    left: '50%',
    width: 180,
    marginLeft: -90,
    pointerEvents: 'none',
  },
  aboveProceed: { bottom: 150 },
  veil: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: '20%',
    right: 0,
    backgroundColor: 'rgba(27, 34, 51, 0.9)',
  },
});
