/*
 * Renders a bare list of a given size as a baseline for the cost of the real ones. A press on the
 * button changes the data of all rows at once, which makes an update measurable too.
 */
import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { Text, View } from 'react-native';

import { LiveUpdateButton } from './LiveUpdateButton';

interface PlainRowsProps {
  count: number;
  height: number;
  /** Each text is inside three views. */
  textsPerRow: number;
}

/**
 * With 7 texts a row holds 29 elements: the row's view, and three views and a text for each box.
 */
const Boxed = ({ text }: { text: string }) => (
  <View>
    <View>
      <View>
        <Text style={{ color: '#fff' }}>{text}</Text>
      </View>
    </View>
  </View>
);

/** Shows the cost of any list with this many elements, without styles, events and Redux. */
export function PlainRows({ count, height, textsPerRow }: PlainRowsProps) {
  // Added to each index, so one press turns "Row 0" into "Row 1" and likewise changes every other
  // row.
  const [updates, setUpdates] = useState(0);
  return (
    <View style={{ flex: 1 }}>
      <LiveUpdateButton onPress={() => setUpdates(updates + 1)} />
      <FlashList
        data={Array.from({ length: count }, (_, index) => index + updates)}
        renderItem={({ item }) => (
          <View style={{ height, flexDirection: 'row', gap: 8 }}>
            {Array.from({ length: textsPerRow }, (_, index) => (
              <Boxed key={index} text={`Row ${item}`} />
            ))}
          </View>
        )}
      />
    </View>
  );
}
