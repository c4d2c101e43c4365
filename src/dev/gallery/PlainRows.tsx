import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { Text, View } from 'react-native';

import { LiveAnswer } from './LiveAnswer';

interface PlainRowsProps {
  count: number;
  height: number;
  /** How many a row has, with three boxes around each. */
  texts: number;
}

const Boxed = ({ text }: { text: string }) => (
  <View>
    <View>
      <View>
        <Text style={{ color: '#fff' }}>{text}</Text>
      </View>
    </View>
  </View>
);

/** What any list of so many elements costs: its rows have no look, answer to nothing and know nobody. */
export function PlainRows({ count, height, texts }: PlainRowsProps) {
  const [time, setTime] = useState(0);
  return (
    <View style={{ flex: 1 }}>
      <LiveAnswer onPress={() => setTime(time + 1)} />
      <FlashList
        data={Array.from({ length: count }, (_, at) => at + time)}
        renderItem={({ item }) => (
          <View style={{ height, flexDirection: 'row', gap: 8 }}>
            {Array.from({ length: texts }, (_, at) => (
              <Boxed key={at} text={`Row ${item}`} />
            ))}
          </View>
        )}
      />
    </View>
  );
}
