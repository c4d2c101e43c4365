import { useLayoutEffect, useRef, useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { fitName } from './fitName';
import { TextView, type TextViewProps } from './TextView';

interface PlayerNameProps extends Omit<TextViewProps, 'children' | 'truncate'> {
  name?: string;
  fontSize?: number;
  /** The full name gets as small as this before its first names become initials. */
  least?: number;
  /** The place that it has, which must not depend on its length. */
  place?: StyleProp<ViewStyle>;
}

/** A player's name on one line: "A Mangeshwar" where there is no room for all of it. */
export function PlayerName(props: PlayerNameProps) {
  const { name = '', fontSize = 14, least, place, ...rest } = props;
  const view = useRef<View>(null);
  const [width, setWidth] = useState(Infinity);
  // Right away, so that nobody sees the name change.
  useLayoutEffect(() => setWidth(view.current?.offsetWidth || Infinity), []);
  const fitted = fitName(name, { width, fontSize, least, isBold: rest.smallBold || rest.h3 });

  return (
    <View
      ref={view}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || Infinity)}
      style={place}
    >
      <TextView
        accessibilityLabel={fitted.text === name ? undefined : name}
        {...rest}
        truncate
        fontSize={fitted.fontSize}
      >
        {fitted.text}
      </TextView>
    </View>
  );
}
