import type { ReactNode } from 'react';
import Animated, { FadeIn } from 'react-native-reanimated';

import { TextView } from '../../../ui/TextView';

interface FormBlockProps {
  title?: string;
  children: ReactNode;
}

export const FormBlock = ({ title, children }: FormBlockProps) => (
  <Animated.View entering={FadeIn.duration(200)} style={{ gap: 8 }}>
    {!!title && <TextView smallBold>{title}</TextView>}
    {children}
  </Animated.View>
);
