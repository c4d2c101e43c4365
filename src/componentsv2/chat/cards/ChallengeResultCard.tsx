import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { LeagueInviteRecord } from '../../../core/records/social';
import type { RootState } from '../../../core/store';
import { Avatar } from '../../../ui/Avatar';
import { TextView } from '../../../ui/TextView';
import { levelColor } from '../../../ui/theme/levelColors';
import type { getSender } from '../message/messages';
import type { ChatHost } from '../room/chatHost';
import { CardButton } from './CardButton';
import { getChallengeOutcome, openStartedMatch } from './challenge';

interface ChallengeResultCardProps {
  content: LeagueInviteRecord;
  sender: ReturnType<typeof getSender>;
  host: ChatHost;
}

export function ChallengeResultCard({ content, sender, host }: ChallengeResultCardProps) {
  const user = useSelector(({ userReducer }: RootState) => userReducer.userData);
  const { isTie, winner, text } = getChallengeOutcome(content, host);
  const ownUser = { profilePicture: user.profile_photo_small, xp: user.level };
  const person = (winner === 'user' && ownUser) || (winner === 'rival' && host.rival) || sender;
  const open = () => openStartedMatch(content, host);
  return (
    <View style={[styles.card, isTie ? styles.tie : styles.won]}>
      <Pressable onPress={open} style={styles.result}>
        {host.kind === 'private' && (
          <Avatar
            lg
            src={person.profilePicture}
            userLevel={person.xp}
            fillColor={levelColor(person.xp)}
            style={styles.face}
          />
        )}
        <View style={styles.words}>
          <TextView h3>{isTie ? "It's a Tie" : 'Winner'}</TextView>
          <TextView extraSmall>{text}</TextView>
        </View>
        {!isTie && (
          <Image source={require('../../../imagesv2/chat/trophy.svg')} style={styles.trophy} />
        )}
      </Pressable>
      <CardButton label="OPEN LEAGUE" color={isTie ? '#8C1A4E' : '#8F3713'} onPress={open} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: '80%', minHeight: 110, borderRadius: 12, overflow: 'hidden' },
  won: { backgroundColor: '#B8481A' },
  tie: { backgroundColor: '#B02468' },
  result: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10 },
  face: { marginBottom: 8 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  trophy: { width: 30, height: 30, alignSelf: 'flex-start' },
});
