import { useLayoutEffect, useRef, useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { fitName } from './fitName';
import { TextView, type TextViewProps } from './TextView';

interface PlayerNameProps extends Omit<TextViewProps, 'children' | 'truncate'> {
  name?: string;
  fontSize?: number;
  /** The full name gets as small as this before its first names become initials. */
  minFontSize?: number;
  /** What is left of it in a narrow place, where the initials would not tell him from others. */
  shortForm?: string;
  /** Names above and below it, which are written in one size with it. */
  siblingNames?: readonly (string | undefined)[];
  /** The place that it has, which must not depend on its length. */
  containerStyle?: StyleProp<ViewStyle>;
}

/** A player's name on one line: "A Mangeshwar" where there is no room for all of it. */
export function PlayerName(props: PlayerNameProps) {
  const {
    name = '',
    fontSize = 14,
    minFontSize,
    shortForm,
    siblingNames = [],
    containerStyle,
    ...rest
  } = props;
  const view = useRef<View>(null);
  const [width, setWidth] = useState(Infinity);
  // Right away, so that nobody sees the name change.
  useLayoutEffect(() => setWidth(view.current?.offsetWidth || Infinity), []);
  const fitOptions = { width, fontSize, minFontSize, isBold: rest.smallBold || rest.h3 };
  const { text, fontSize: size } = fitName(name, { ...fitOptions, shortForm });
  const sizes = siblingNames.map((siblingName) => fitName(siblingName ?? '', fitOptions).fontSize);

  return (
    <View
      ref={view}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || Infinity)}
      style={containerStyle}
    >
      <TextView
        accessibilityLabel={text === name ? undefined : name}
        {...rest}
        truncate
        fontSize={Math.min(size, ...sizes)}
      >
        {text}
      </TextView>
    </View>
  );
}
