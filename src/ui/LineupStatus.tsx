import { Pressable } from 'react-native';

import { palette } from './palette';
import { TextView } from './TextView';

interface LineupStatusProps {
  lineupcount?: number;
  isPoorBroadcastMatch?: boolean;
  lineupText?: string;
  lineupCountColor?: string;
  lineupMessage?: string;
  lineupMessageColor?: string;
  borderColor?: string;
  /** Puts the side bar on the right. */
  borderRightColor?: string;
  lineupTextHorizontalPadding?: number;
  showAnim?: boolean;
  openLineUpModal?: () => void;
}

export function LineupStatus({ lineupText, lineupMessage, openLineUpModal }: LineupStatusProps) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => openLineUpModal?.()}
      style={{ maxWidth: 120, minHeight: 34, backgroundColor: palette.darkforeground }}
    >
      <TextView extraSmall>{lineupText}</TextView>
      <TextView extraSmall>{lineupMessage}</TextView>
    </Pressable>
  );
}
