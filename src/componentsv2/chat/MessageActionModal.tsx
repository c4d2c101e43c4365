import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ChatMessage } from '../../api/chat/messages';
import { Button } from '../../ui/Button';
import { Face } from '../../ui/Face';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import { icons } from '../../ui/icons';
import { levelColor } from '../../ui/levelColors';
import { palette } from '../../ui/palette';
import { ScreenWindow } from '../../ui/ScreenWindow';
import { TextView } from '../../ui/TextView';
import { chatColours } from './chatColours';
import { Gif } from './Gif';
import { gifOf, senderOf } from './messages';

interface MessageActionModalProps {
  message: ChatMessage;
  onClose: () => void;
  onReply: () => void;
  onProfile: () => void;
  /** The reactions to choose from. */
  children: ReactNode;
}

/** What can be done with a rival's message. */
export function MessageActionModal({ message, children, ...on }: MessageActionModalProps) {
  const { teamName, profilePicture, xp } = senderOf(message);
  const gif = gifOf(message);
  return (
    <ScreenWindow onBack={on.onClose}>
      <View style={styles.veil}>
        <View style={styles.card}>
          <Face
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
            {gif ? (
              <Gif url={gif.url} size={80} />
            ) : (
              <TextView small align="center">
                {message.content}
              </TextView>
            )}
          </View>
          {children}
          <View style={styles.buttons}>
            <View style={styles.button}>
              <Button quaternary sm borderRadius={22} onPress={on.onProfile}>
                <TextView smallBold>VIEW PROFILE</TextView>
              </Button>
            </View>
            <View style={styles.button}>
              <Button primary sm borderRadius={22} onPress={on.onReply}>
                <TextView smallBold>REPLY</TextView>
              </Button>
            </View>
          </View>
        </View>
        <IconButton
          accessibilityLabel="Close"
          width={44}
          height={44}
          bgColor="#fff"
          style={styles.close}
          onPress={on.onClose}
        >
          <Icon name={icons.close} width={18} height={18} fillColor={palette.background} />
        </IconButton>
      </View>
    </ScreenWindow>
  );
}

const styles = StyleSheet.create({
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    padding: 16,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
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
  close: { borderRadius: 22 },
});
