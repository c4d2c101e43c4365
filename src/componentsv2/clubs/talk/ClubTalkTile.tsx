import { Image } from 'expo-image';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import type { Id } from '../../../core/records/id';
import { UserPhoto } from '../../../ui/game/UserPhoto';
import { useLoopingAnimation } from '../../../ui/hooks/useLoopingAnimation';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { isMuted, isSpeaking } from './speakers';
import { useTalk } from './useTalk';

interface ClubTalkTileProps {
  id: Id | undefined;
  name?: string;
  photo?: string;
  isViewer: boolean;
  isViewerMuted: boolean;
  /** The phone only receives the speakers' volumes while the user is in the talk. */
  isInTalk: boolean;
  onPress?: () => void;
}

export const ClubTalkTile = memo(function ClubTalkTile(props: ClubTalkTileProps) {
  const { id, name, photo, isViewer, isViewerMuted, isInTalk, onPress } = props;
  const isSpeakingNow = useTalk((talk) => isInTalk && isSpeaking(talk, id, isViewer));
  const isMemberMuted = useTalk((talk) => isMuted(talk, id));
  const isMutedNow = isViewer ? isViewerMuted : isMemberMuted;
  const state = isSpeakingNow ? 'speaks' : isMutedNow ? 'is muted' : 'listens';

  return (
    <Pressable
      accessibilityRole={onPress && 'button'}
      accessibilityLabel={`${name} ${state}`}
      disabled={!onPress}
      onPress={onPress}
      style={styles.tile}
    >
      <View style={styles.face}>
        <UserPhoto src={photo} style={styles.photo} />
        <Animated.View style={[styles.ring, isSpeakingNow ? shown : hidden]} />
        <View style={styles.badge}>
          {isSpeakingNow ? (
            <Bars />
          ) : (
            <Image
              source={
                isMutedNow
                  ? require('../../../imagesv2/club/mic-off.svg')
                  : require('../../../imagesv2/club/mic-on.svg')
              }
              style={styles.microphone}
            />
          )}
        </View>
      </View>
      <TextView extraSmallBold truncate>
        {name}
      </TextView>
    </Pressable>
  );
});

const shown = { opacity: 1, transitionProperty: 'opacity', transitionDuration: 150 } as const;
const hidden = { opacity: 0, transitionProperty: 'opacity', transitionDuration: 300 } as const;

const bars = [
  [8, 260],
  [20, 340],
  [13, 300],
  [6, 380],
] as const;

function Bars() {
  const loop = useLoopingAnimation();
  return (
    <View style={styles.bars}>
      {bars.map(([height, duration]) => (
        <Animated.View
          key={height}
          style={[
            styles.bar,
            { height },
            loop({
              animationName: { to: { transform: [{ scaleY: height > 10 ? 0.5 : 1.8 }] } },
              animationDuration: duration,
              animationDirection: 'alternate',
            }),
          ]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { width: '33.33%', alignItems: 'center', gap: 12, paddingHorizontal: 8, marginBottom: 20 },
  face: { width: 84, height: 84 },
  photo: { position: 'absolute', width: 84, height: 84, borderRadius: 42 },
  ring: {
    position: 'absolute',
    inset: -5,
    borderWidth: 3,
    borderRadius: 47,
    borderColor: palette.secondary,
  },
  badge: {
    position: 'absolute',
    right: -10,
    bottom: -8,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderRadius: 20,
    borderColor: palette.background,
    backgroundColor: '#fff',
  },
  microphone: { width: 22, height: 22 },
  bars: { flexDirection: 'row', alignItems: 'center', gap: 2.5 },
  bar: { width: 3.5, borderRadius: 2, backgroundColor: '#0a9b22' },
});
