import { StyleSheet, type ViewStyle } from 'react-native';

const green = '#2EB444';
const dim: ViewStyle = { zIndex: 10, backgroundColor: 'rgba(0,0,0,0.6)' };
const frame: ViewStyle = {
  zIndex: 10,
  borderWidth: 1,
  borderColor: green,
  backgroundColor: 'transparent',
};
const arrow: ViewStyle = { position: 'absolute', zIndex: 12, alignItems: 'center' };

export const coachMarkStyles = StyleSheet.create({
  coachMarkTint: {
    position: 'absolute',
    inset: 0,
    zIndex: 10,
    backgroundColor: 'rgba(0,0,0,0.8)',
  },

  coachMarkMessage: { width: '100%', zIndex: 12, backgroundColor: green },
  coachMarkContent: { flex: 1, justifyContent: 'center', padding: 16 },
  coachMarkTitle: { marginBottom: 4 },
  coachMarkAction: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 12,
  },

  coachMarkTopTint: dim,
  coachMarkRemainingTints: { ...dim, height: 52 },
  coachMarkBottomTints: dim,
  coachBottomTint: dim,
  coachMarkLeftTint: dim,
  // Without a colour, since the tints inside would be darkened twice.
  tintWrapper: { zIndex: 10, flexDirection: 'row', flexWrap: 'wrap' },

  coachMarkCenterTints: frame,
  coachMarkHighlightTint: frame,

  coachMarkArrowTint: { ...arrow, width: '10%', height: 50 },
  coachMarkPcArrow: {
    ...arrow,
    width: '10%',
    transform: [{ perspective: 850 }, { rotate: '-90deg' }],
  },
  coachMarkMsArrow: { ...arrow, height: 50 },

  tint: {
    position: 'absolute',
    zIndex: 11,
    height: '100%',
    flexDirection: 'row',
    justifyContent: 'center',
    backgroundColor: 'transparent',
  },
});
