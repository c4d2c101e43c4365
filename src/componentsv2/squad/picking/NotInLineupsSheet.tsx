import { View } from 'react-native';

import type { Player } from '../../../core/records/squad';
import { Button } from '../../../ui/Button';
import { Sheet } from '../../../ui/Sheet';
import { TextView } from '../../../ui/TextView';

export interface NotInLineupsSheetProps {
  /** Those who sit out. The sheet is open while there are any. */
  playersList: readonly Player[];
  isCricket: boolean;
  onClose: () => void;
  onContinue: () => void;
}

/** Asks once more when picks are not in the announced lineup. */
export const NotInLineupsSheet = (props: NotInLineupsSheetProps) => (
  <Sheet isOpen={props.playersList.length > 0} onClose={props.onClose}>
    <View style={{ gap: 12, padding: 16 }}>
      <TextView h3 align="center">
        These players aren’t in the Lineups. Are you sure you want to pick them?
      </TextView>
      {props.playersList.map(({ id, name }) => (
        <TextView key={id}>{name}</TextView>
      ))}
      <Button quaternary borderRadius={25} onPress={props.onClose}>
        <TextView btnLight>CLOSE</TextView>
      </Button>
      <Button primary borderRadius={25} onPress={props.onContinue}>
        <TextView btnLight>I&apos;M SURE</TextView>
      </Button>
    </View>
  </Sheet>
);
