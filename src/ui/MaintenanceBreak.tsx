import { View } from 'react-native';

import { Button } from './Button';
import { TextView } from './TextView';

interface MaintenanceBreakProps {
  retry: () => void;
  description?: string;
  btnText?: string;
}

const text = "We are out for a quick maintenance break, \n we'll be back shortly";

export function MaintenanceBreak(props: MaintenanceBreakProps) {
  const { retry, description = text, btnText = 'RETRY' } = props;
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
      <TextView body align="center" mv={16} mh={8}>
        {description}
      </TextView>
      <Button primary width={200} borderRadius={4} onPress={() => retry()}>
        <TextView btnLight>{btnText}</TextView>
      </Button>
    </View>
  );
}
