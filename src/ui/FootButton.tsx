import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { Button } from './Button';
import { foot } from './foot';

type FootButtonProps = Pick<
  ComponentProps<typeof Button>,
  'label' | 'disabled' | 'loading' | 'enablethrottle' | 'style' | 'onPress'
>;

/** A page's main button, under its scrolling part. */
export const FootButton = (button: FootButtonProps) => (
  <View style={foot}>
    <Button primary {...button} />
  </View>
);
