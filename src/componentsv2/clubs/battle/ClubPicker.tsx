import { FlatList, Pressable, StyleSheet, View } from 'react-native';

import type { ClubStanding } from '../../../api/clubs';
import { Sheet } from '../../../ui/overlays/Sheet';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

interface ClubPickerProps {
  isOpen: boolean;
  onClose: () => void;
  clubs: readonly ClubStanding[];
  onPick: (rank: number) => void;
}

export const ClubPicker = ({ isOpen, onClose, clubs, onPick }: ClubPickerProps) => (
  <Sheet isOpen={isOpen} onClose={onClose} snapPoints={[500]} bgColor={palette.darkforeground}>
    <View style={styles.titles}>
      <TextView extraSmall opacity={0.6} style={styles.name}>
        Club Name
      </TextView>
      <TextView extraSmall opacity={0.6}>
        Rank
      </TextView>
    </View>
    <FlatList
      data={clubs}
      keyExtractor={({ club_id: id }, index) => String(id ?? index)}
      renderItem={({ item: club, index }) => (
        <Pressable
          accessibilityRole={club.is_users_club ? undefined : 'button'}
          disabled={!!club.is_users_club}
          onPress={() => {
            onPick(club.rank ?? index + 1);
            onClose();
          }}
          style={({ pressed }) => [
            styles.row,
            index % 2 === 1 && styles.light,
            club.is_users_club && styles.own,
            pressed && styles.pressed,
          ]}
        >
          <View style={styles.name}>
            <TextView truncate opacity={club.club_name ? 1 : 0.6}>
              {`${club.club_name || '[Retired]'}${club.is_users_club ? ' (your club)' : ''}`}
            </TextView>
          </View>
          <TextView smallBold style={tabular}>
            {index + 1}
          </TextView>
        </Pressable>
      )}
    />
  </Sheet>
);

const styles = StyleSheet.create({
  titles: { height: 32, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  name: { flex: 1 },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
  },
  light: { backgroundColor: palette.lightforeground },
  own: { backgroundColor: '#47489e' },
  pressed: { backgroundColor: palette.emptyState },
});
