import { StyleSheet, View } from 'react-native';

import { webSite } from '../../core/webSite';
import { Icon } from '../Icon';
import { IconButton } from '../IconButton';
import { WebPage } from '../layout/WebPage';
import { Sheet } from '../overlays/Sheet';
import { TextView } from '../TextView';
import { icons } from '../theme/icons';

interface PointsSystemSheetProps {
  sport: 'cricket' | 'football' | 'kabaddi';
  /** Cricket only: each format has its own points. */
  eventType?: string;
  isOpen: boolean;
  onClose: () => void;
}

const titles = { cricket: 'Cricket ', football: 'Football ', kabaddi: 'Kabadi ' };

export function PointsSystemSheet(props: PointsSystemSheetProps) {
  // The web site expects "null" for an unknown format.
  const { sport, eventType = 'null', isOpen, onClose } = props;
  const id = sport === 'cricket' ? `?id=${encodeURIComponent(eventType.toLowerCase())}` : '';
  return (
    <Sheet
      isOpen={isOpen}
      onClose={onClose}
      snapPoints={['100%']}
      header={
        <View style={styles.header}>
          <IconButton accessibilityLabel="Close" width={44} height={44} onPress={onClose}>
            <Icon name={icons.close} width={30} height={30} />
          </IconButton>
          <TextView h2 accessibilityRole="header">
            {titles[sport]}Points System
          </TextView>
        </View>
      }
    >
      <WebPage source={{ uri: `${webSite}/${sport}-point-system${id}` }} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 4 },
});
