import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { Button } from './Button';
import { footerStyle } from './footerStyle';

type FootButtonProps = Pick<
  ComponentProps<typeof Button>,
  'label' | 'disabled' | 'loading' | 'enablethrottle' | 'style' | 'onPress'
>;

/** A page's main button, under its scrolling part. */
export const FooterButton = (button: FootButtonProps) => (
  <View style={footerStyle}>
    <Button primary {...button} />
  </View>
);
