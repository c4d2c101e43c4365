import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { Button } from './Button';
import { foot } from './foot';
import { TextView } from './TextView';

interface FootButtonProps extends Pick<
  ComponentProps<typeof Button>,
  'disabled' | 'loading' | 'enablethrottle' | 'style' | 'onPress'
> {
  label: string;
}

/** A page's main button, under its scrolling part. */
export const FootButton = ({ label, ...rest }: FootButtonProps) => (
  <View style={foot}>
    <Button primary borderRadius={25} {...rest}>
      <TextView btnLight>{label}</TextView>
    </Button>
  </View>
);
