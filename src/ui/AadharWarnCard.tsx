import { type StyleProp, type ViewStyle } from 'react-native';

import { isPlaystoreBuild } from '../core/config';
import { NavigationService } from '../shell/NavigationService';
import { Button } from './Button';
import { TextView } from './TextView';

interface AadharWarnCardProps {
  style?: StyleProp<ViewStyle>;
  /** 1 asks the card to shake. */
  shakeAnimation?: 0 | 1;
  actions?: { updateAadhaarShakeAnimation(show: 0 | 1): unknown };
}

export function AadharWarnCard({ style }: AadharWarnCardProps) {
  if (!isPlaystoreBuild) return null;
  return (
    <Button
      primary
      style={[{ position: 'absolute', bottom: 125 }, style]}
      onPress={() => NavigationService.navigate('KycAadhaar')}
    >
      <TextView btnLight>Verify Aadhaar</TextView>
    </Button>
  );
}
