/*
 * Shows the rules of the club ranking as a bulleted list in a modal. The caller owns the
 * visibility, and both props go straight to `OkayModal`.
 */
import { StyleSheet, View } from 'react-native';

import { OkayModal } from '../../../ui/overlays/OkayModal';
import { TextView } from '../../../ui/TextView';

interface ClubRulesSheetProps {
  visible: boolean;
  cancelAction: () => void;
}

/**
 * Each text is also the React key of its row, so no two may be equal. The reward amounts are plain
 * text, independent of the `winning_details` shown on the podium.
 */
const rules = [
  'Minimum 2 players from your club need to play in this match to consider for Club Battle Leaderboard & Maximum 12.',
  'The top scored squad which used to join a PAID league from each player of the club will be considered & summed.',
  'Rewards will be given to Top 3 Clubs & to the players who played in this match only.',
  "Players can't able to leave the Club while they are part of any Live match Club Leaderboard.",
  'The First club will get Rs.10 Bonus per player.',
  'The Second club will get 5 XP per Player.',
  'The Third Club will get 2 Glimmo per Player.',
];

export const ClubRulesSheet = (props: ClubRulesSheetProps) => (
  <OkayModal {...props} title="Club Leaderboard Rules">
    {rules.map((rule) => (
      <View key={rule} style={styles.rule}>
        <TextView light>•</TextView>
        <TextView light style={styles.text}>
          {rule}
        </TextView>
      </View>
    ))}
  </OkayModal>
);

/**
 * `flex: 1` makes long rules wrap beside the bullet.
 */
const styles = StyleSheet.create({
  rule: { flexDirection: 'row', gap: 8 },
  text: { flex: 1 },
});
