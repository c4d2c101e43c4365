import { useState } from 'react';
import { PanResponder, Platform, Pressable, StyleSheet, View, type ViewStyle } from 'react-native';

interface FaceSliderProps {
  /** The names of the positions. `value` is the index of one. */
  places: readonly string[];
  value: number;
  color: string;
  onChange: (value: number) => void;
}

const THUMB = 36;

export function FaceSlider({ places, value, color, onChange }: FaceSliderProps) {
  const [trackLength, setTrackLength] = useState(1);
  const last = places.length - 1;
  const getPlaceAt = (x: number) =>
    Math.min(last, Math.max(0, Math.round((x / trackLength) * last)));
  // Stored here, since each render creates a new responder, whose `dx` starts at 0.
  const [start, setStart] = useState({ value, x: 0 });
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    // Shorter movements are taps on one of the positions.
    onMoveShouldSetPanResponder: (_, { dx }) => Math.abs(dx) > 8,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: ({ nativeEvent }) => setStart({ value, x: nativeEvent.pageX }),
    onPanResponderMove: ({ nativeEvent }) =>
      onChange(getPlaceAt((start.value / last) * trackLength + nativeEvent.pageX - start.x)),
  });

  return (
    <View
      {...panHandlers}
      onLayout={({ nativeEvent }) => setTrackLength(nativeEvent.layout.width - THUMB)}
      style={[styles.slider, noBrowserScrolling]}
    >
      <View style={styles.track} />
      {places.map((name, place) => (
        <Pressable
          key={name}
          accessibilityRole="radio"
          accessibilityLabel={name}
          aria-checked={place === value}
          onPress={() => onChange(place)}
          style={[styles.place, { left: (trackLength * place) / last }]}
        >
          {place === value ? (
            <View style={styles.thumb}>
              <View style={[styles.dot, { backgroundColor: color }]} />
            </View>
          ) : (
            <View style={[styles.dot, styles.dark]} />
          )}
        </Pressable>
      ))}
    </View>
  );
}

/** Otherwise, browsers would scroll the page instead. */
const noBrowserScrolling = Platform.select({ web: { touchAction: 'none' } as ViewStyle });

const styles = StyleSheet.create({
  slider: { alignSelf: 'center', width: '72%', height: 44 },
  track: {
    position: 'absolute',
    top: 18,
    left: 8,
    right: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: 'rgba(0, 0, 0, 0.24)',
  },
  place: {
    position: 'absolute',
    width: THUMB,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  thumb: {
    width: THUMB,
    height: THUMB,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: THUMB / 2,
    backgroundColor: '#FFFFFF',
  },
  dot: { width: 12, height: 12, borderRadius: 6 },
  dark: { backgroundColor: 'rgba(0, 0, 0, 0.4)' },
});
