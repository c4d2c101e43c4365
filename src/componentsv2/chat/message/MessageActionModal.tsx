import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ChatMessage } from '../../../api/chat/messages';
import { Avatar } from '../../../ui/Avatar';
import { Button } from '../../../ui/Button';
import { Backdrop } from '../../../ui/overlays/Backdrop';
import { RoundCloseButton } from '../../../ui/RoundCloseButton';
import { TextView } from '../../../ui/TextView';
import { levelColor } from '../../../ui/theme/levelColors';
import { palette } from '../../../ui/theme/palette';
import { Gif } from '../gifs/Gif';
import { chatColours } from './chatColours';
import { getGif, getSender } from './messages';

interface MessageActionModalProps {
  message: ChatMessage;
  onClose: () => void;
  onReply: () => void;
  onProfile: () => void;
  children: ReactNode;
}

export function MessageActionModal({ message, children, ...on }: MessageActionModalProps) {
  const { teamName, profilePicture, xp } = getSender(message);
  const gif = getGif(message);
  return (
    <Backdrop onBack={on.onClose} style={styles.veil}>
      <View style={styles.card}>
        <Avatar
          xl
          src={profilePicture}
          userLevel={xp}
          fillColor={levelColor(xp)}
          style={styles.face}
        />
        <View style={styles.message}>
          <TextView smallBold truncate style={styles.name}>
            {teamName}
          </TextView>
          {gif?.url ? (
            <Gif url={gif.url} size={80} />
          ) : (
            // Leaves room for the buttons. The chat shows the whole message.
            <TextView small align="center" numberOfLines={10}>
              {gif ? 'GIF' : message.content}
            </TextView>
          )}
        </View>
        {children}
        <View style={styles.buttons}>
          <View style={styles.button}>
            <Button quaternary sm label="VIEW PROFILE" onPress={on.onProfile} />
          </View>
          <View style={styles.button}>
            <Button primary sm label="REPLY" onPress={on.onReply} />
          </View>
        </View>
      </View>
      <RoundCloseButton onPress={on.onClose} />
    </Backdrop>
  );
}

const styles = StyleSheet.create({
  veil: { alignItems: 'center', gap: 20 },
  card: {
    alignSelf: 'stretch',
    gap: 16,
    padding: 16,
    borderRadius: 16,
    backgroundColor: palette.lightforeground,
  },
  face: { alignSelf: 'center', marginTop: -56 },
  message: {
    alignItems: 'center',
    gap: 4,
    marginTop: 8,
    padding: 12,
    borderRadius: 8,
    backgroundColor: chatColours.rival,
  },
  name: { color: chatColours.name, textTransform: 'capitalize' },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
