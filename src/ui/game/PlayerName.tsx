import { useLayoutEffect, useRef, useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { fitName } from '../fitName';
import { TextView, type TextViewProps } from '../TextView';

interface PlayerNameProps extends Omit<TextViewProps, 'children' | 'truncate'> {
  name?: string;
  fontSize?: number;
  /** The full name shrinks to this size before it is shortened. */
  minFontSize?: number;
  /** The short form, if initials would be ambiguous. */
  shortForm?: string;
  /** Names above and below this one. All get the same font size. */
  siblingNames?: readonly (string | undefined)[];
  /** Its width must not depend on the name's length. */
  containerStyle?: StyleProp<ViewStyle>;
}

/** A player's name on one line, shortened to "A Mangeshwar" if there is no room. */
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
  // Before the first paint, so that the name doesn't change visibly.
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
        // Always set: Android keeps a removed label, and lists reuse their rows for other players.
        accessibilityLabel={name}
        {...rest}
        truncate
        fontSize={Math.min(size, ...sizes)}
      >
        {text}
      </TextView>
    </View>
  );
}
