/*
 * Puts a primary button into the shared footer style. The accepted props leave out `primary`, so
 * callers can't turn it off.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { Button } from '../Button';
import { footerStyle } from '../theme/footerStyle';

type FooterButtonProps = Pick<
  ComponentProps<typeof Button>,
  'label' | 'disabled' | 'loading' | 'enablethrottle' | 'style' | 'onPress'
>;

export const FooterButton = (button: FooterButtonProps) => (
  <View style={footerStyle}>
    <Button primary {...button} />
  </View>
);
