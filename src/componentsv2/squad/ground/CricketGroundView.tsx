import { ScrollView } from 'react-native';

import { TextView } from '../../../ui/TextView';
import type { GroundViewProps } from './groundViewProps';

export const CricketGroundView = ({ players }: GroundViewProps) => (
  <ScrollView>
    {players.map(({ id, name }) => (
      <TextView key={id} m={12}>
        {name}
      </TextView>
    ))}
  </ScrollView>
);
