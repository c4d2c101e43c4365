/*
 * Shows a two-sided vote with counts, a share bar and a pulsing halo behind each option. The
 * user's answer and the counts come from the store, while taps go into a ref that a sending loop
 * empties one request at a time. The first vote is created and later ones are edits. The tick
 * follows the answer in the store, not the tap, so it appears only once the store has the vote.
 * The halos pulse while the screen is focused and the user hasn't tapped yet.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, Platform, Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../../api';
import type { Id } from '../../../../core/records/id';
import type { MatchStatus, TeamVoteQuestion } from '../../../../core/records/match';
import type { RootState } from '../../../../core/store';
import { useIsFocused } from '../../../../shell/NavigationService';
import { prefersReducedMotion } from '../../../../ui/animations/prefersReducedMotion';
import { useLoad } from '../../../../ui/hooks/useLoad';
import { usePending } from '../../../../ui/hooks/usePending';
import { SvgDrawing } from '../../../../ui/SvgDrawing';
import { TextView } from '../../../../ui/TextView';
import { card } from '../../../../ui/theme/card';
import { tabular } from '../../../../ui/theme/fonts';
import { icons, profileIcons } from '../../../../ui/theme/icons';
import { palette } from '../../../../ui/theme/palette';

interface TeamVotingProps {
  question: TeamVoteQuestion;
  matchId: Id;
  matchStatus?: MatchStatus;
  userId: Id;
  actions: Pick<Actions, 'getTeamVote' | 'teamVote' | 'editTeamVote'>;
}

interface TeamOption {
  option: string;
  votes: number;
  isChosen: boolean;
  color: string;
  halo: string;
}

const colours = [
  { color: '#4343F4', halo: 'rgba(0, 0, 255, 0.4)' },
  { color: '#F7931E', halo: 'rgba(247, 147, 30, 0.4)' },
] as const;

/** The vote on which team wins. Users can change their vote until the match starts. */
export function TeamVoting({ question, matchId, matchStatus, userId, actions }: TeamVotingProps) {
  const { id: questionId, options = [], xp = 0 } = question;
  // Trimmed here and again when compared with the options, so that stray spaces can't hide the
  // user's choice. No vote gives an empty string.
  const answer = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.teamVoting[matchId]?.answer?.trim() ?? '',
  );
  const { answer1_count: left = 0, answer2_count: right = 0 } = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.teamVoteCount,
  );
  // An unknown status counts as closed, so the buttons stay disabled until the match is known to
  // be upcoming.
  const isOpen = matchStatus === 'upcoming';
  const isFocused = useIsFocused();
  const [hasTapped, setTapped] = useState(false);
  // Resets during render, so that the halos pulse again when the user comes back. The check of
  // `hasTapped` keeps this from rendering in a loop.
  if (!isFocused && hasTapped) setTapped(false);
  const pulse = usePulse(isFocused && !hasTapped);

  useLoad(async () => questionId !== undefined && actions.getTeamVote(matchId, questionId), {
    enabled: questionId !== undefined,
    deps: [matchId, questionId],
  });

  // Sends one vote at a time, so that the user's last choice is the one that is stored.
  const nextVote = useRef<string>(undefined);
  // `answer` is fixed for the whole run of the loop, since it belongs to the render that started
  // it. This ref changes at once, so a second vote in the same run is sent as an edit.
  const hasVoted = useRef(false);
  const [, send] = usePending(async () => {
    while (nextVote.current !== undefined && questionId !== undefined) {
      const body = {
        question_id: questionId,
        answer: nextVote.current,
        user_id: userId,
        match_id: matchId,
      };
      // Cleared before the request, not after it. A tap during the request then sets it again and
      // the loop goes on, while clearing it afterwards would drop that tap.
      nextVote.current = undefined;
      // If `teamVote` returns a falsy result, `hasVoted` stays false and the next tap is sent as a
      // first vote again.
      if (answer || hasVoted.current) await actions.editTeamVote(body);
      else if (await actions.teamVote(body)) {
        hasVoted.current = true;
        // Not awaited, so that a vote that is already waiting isn't held up.
        void actions.getTeamVote(matchId, questionId);
      }
    }
  });
  const vote = (option: string) => {
    setTapped(true);
    // Overwrites a choice that hasn't been sent yet, so of several taps during one request only
    // the last is sent.
    nextVote.current = option;
    send();
  };

  const sides = [left, right].map((votes, index): TeamOption => {
    const option = options[index] ?? '';
    // Without the check of `answer`, a missing option, which becomes an empty string, would count
    // as chosen before the user has voted.
    return { option, votes, isChosen: !!answer && option.trim() === answer, ...colours[index]! };
  });
  // With 30 and 10 votes the bar is split into 75% and 25%. With no votes both parts get 0%, which
  // avoids a division by zero.
  const total = left + right;
  const buttons = sides.map((side, index) => {
    // Used once voting is closed, for a side the user didn't choose. A user who never voted sees
    // both sides faded.
    const faint = index === 0 ? 0.7 : 0.5;
    return (
      <View key={side.color} style={styles.side}>
        <Animated.View
          style={[
            styles.halo,
            { backgroundColor: side.halo, transform: [{ scale: pulse }] },
            !isOpen && !side.isChosen && { opacity: faint },
          ]}
        />
        <Pressable
          accessibilityRole="button"
          accessibilityState={{ selected: side.isChosen, disabled: !isOpen }}
          disabled={!isOpen}
          onPress={() => vote(side.option)}
          style={[
            styles.option,
            { borderColor: side.color },
            !isOpen && !side.isChosen && { opacity: faint },
          ]}
        >
          <TextView extraSmallBold truncate2 align="center">
            {side.option}
          </TextView>
        </Pressable>
        {side.isChosen && (
          <View style={styles.tick}>
            <SvgDrawing svg={profileIcons.tickIcon} width={20} height={20} />
          </View>
        )}
      </View>
    );
  });
  return (
    <View style={styles.card}>
      {buttons[0]}
      <View style={styles.middle}>
        <View style={styles.question}>
          <TextView extraSmallBold truncate2 align="center">
            {question.question}
          </TextView>
        </View>
        <View style={styles.counts}>
          <Count {...sides[0]!} />
          <View style={styles.reward}>
            <TextView fontSize={10} align="center">
              Winners will get
            </TextView>
            <View style={styles.xp}>
              <TextView smallBold>{xp}</TextView>
              <SvgDrawing svg={icons.xpBadge} width={16} height={16} />
            </View>
          </View>
          <Count {...sides[1]!} />
        </View>
        <View style={styles.bar}>
          {sides.map(({ color, votes }) => (
            <View
              key={color}
              style={{ width: `${total ? (100 * votes) / total : 0}%`, backgroundColor: color }}
            />
          ))}
        </View>
      </View>
      {buttons[1]}
    </View>
  );
}

/**
 * The suffix `80` is a hex alpha of about one half, so `color` must be a six-digit hex colour. The
 * smaller font makes room for counts such as 1,00,000.
 */
const Count = ({ votes, color, isChosen }: TeamOption) => (
  // Dims only the background, since the numbers must be readable.
  <View style={[styles.count, { backgroundColor: isChosen ? color : `${color}80` }]}>
    <TextView smallBold fontSize={votes >= 100_000 ? 12 : 14} style={tabular}>
      {votes.toLocaleString('en-IN')}
    </TextView>
    <TextView fontSize={10}>Votes</TextView>
  </View>
);

/** Grows once, then pulses. */
function usePulse(isOn: boolean) {
  // The initializer runs once, so all renders share one animated value. With reduced motion it
  // starts at 1, the full size, and stays there.
  const [value] = useState(() => new Animated.Value(prefersReducedMotion() ? 1 : 0));
  useEffect(() => {
    if (!isOn || prefersReducedMotion()) return;
    const scaleTo = (toValue: number, duration: number) =>
      Animated.timing(value, {
        toValue,
        duration,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: Platform.OS !== 'web',
      });
    // The halo grows from 0 to 1 in two seconds, then goes to 0.6 and back in rounds of 3.2
    // seconds. Without `resetBeforeIteration: false`, each round would first jump back to the
    // starting value.
    const animation = Animated.sequence([
      scaleTo(1, 2000),
      Animated.loop(Animated.sequence([scaleTo(0.6, 1200), scaleTo(1, 2000)]), {
        resetBeforeIteration: false,
      }),
    ]);
    animation.start();
    // Stopping leaves the value where it is, so a halo keeps its current size after a tap.
    return () => animation.stop();
  }, [isOn, value]);
  // Maps 0 to half size and 1 to full size. The loop's low point of 0.6 becomes a scale of 0.8, so
  // the halo of 60 shrinks to 48 and still reaches past the button of 46.
  return value.interpolate({ inputRange: [0, 1], outputRange: [0.5, 1] });
}

const styles = StyleSheet.create({
  card: { ...card, flexDirection: 'row', alignItems: 'center', gap: 4, padding: 8 },
  side: { width: 60, height: 64, alignItems: 'center', justifyContent: 'center' },
  halo: { position: 'absolute', width: 60, height: 60, borderRadius: 30 },
  option: {
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 23,
    backgroundColor: palette.background,
  },
  tick: { position: 'absolute', bottom: -4 },
  middle: { flex: 1, minWidth: 0, gap: 6 },
  question: {
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderRadius: 12,
    backgroundColor: '#0A1020',
  },
  counts: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  count: {
    minWidth: 46,
    alignItems: 'center',
    paddingVertical: 2,
    paddingHorizontal: 6,
    borderRadius: 8,
  },
  reward: { flexShrink: 1, alignItems: 'center' },
  xp: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  bar: { height: 3, flexDirection: 'row' },
});
