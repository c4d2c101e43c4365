import { Image } from 'expo-image';
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { LeagueInviteRecord } from '../../../core/records/social';
import type { RootState } from '../../../core/store';
import { CountDown } from '../../../ui/game/CountDown';
import { useServerNow } from '../../../ui/hooks/useServerNow';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { bold } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { DisabledLeagueCard } from '../../leagues/leaguescomponent/card/DisabledLeagueCard';
import type { ChatHost } from '../room/chatHost';
import { CardButton } from './CardButton';
import {
  canBeJoined,
  findJoinedLeague,
  formatChallengeTime,
  getChallengeTitle,
  isInviter,
  loadJoinedLeagues,
  openChallenge,
} from './challenge';

interface ChallengeCardProps {
  content: LeagueInviteRecord;
  host: ChatHost;
}

export function ChallengeCard({ content, host }: ChallengeCardProps) {
  const isLobby = host.kind === 'lobby';
  const isOwn = isInviter(content, host.userId);
  const { count, text, match } = getChallengeTitle(content, isOwn, isLobby);
  const open = () => openChallenge(content, host);
  const joined = useSelector((state: RootState) => findJoinedLeague(state, content));
  const hasJoined = !!joined || isOwn;
  const label = hasJoined ? (isLobby ? 'OPEN LEAGUE' : 'OPEN MATCH') : 'ACCEPT CHALLENGE';
  useEffect(() => void loadJoinedLeagues(content, host.actions), [content, host]);
  // Before joining, the card shows the prize as if the user joined. Afterwards, the current one.
  const league = joined
    ? { ...content, total_joined_squads: joined.total_joined_squads || 1 }
    : content;
  return (
    <View style={styles.card}>
      <Pressable
        disabled={content.match_status === 'cancelled'}
        onPress={open}
        style={styles.words}
      >
        <TextView small>
          {count && <TextView smallBold>{count} </TextView>}
          {text}
          {!!match && <TextView style={styles.match}> {match}</TextView>}
        </TextView>
        <View style={styles.time}>
          <Image source={require('../../../imagesv2/chat/clock.svg')} style={styles.clock} />
          <Time content={content} host={host} />
        </View>
      </Pressable>
      <View style={styles.league}>
        <DisabledLeagueCard
          league={league}
          matchStatus={league.match_status}
          actions={host.actions}
          navigation={host.navigation}
          isNarrow
        />
      </View>
      {canBeJoined(content) && <CardButton label={label} color={palette.primary} onPress={open} />}
    </View>
  );
}

function Time({ content, host }: ChallengeCardProps) {
  const time = formatChallengeTime(content, useServerNow());
  if (time) return <TextView extraSmall>{time}</TextView>;
  return (
    <CountDown
      callFromComponent="Matchheader"
      matchDate={content.date}
      matchId={content.data?.match_id}
      actions={host.actions}
      style={styles.countdown}
    />
  );
}

const styles = StyleSheet.create({
  card: { ...card, width: '80%', overflow: 'hidden' },
  words: { gap: 4, padding: 12, paddingBottom: 8 },
  match: { fontFamily: bold },
  time: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  clock: { width: 14, height: 14, opacity: 0.8 },
  countdown: { fontSize: 12 },
  league: { marginHorizontal: 8, marginBottom: 8 },
});
