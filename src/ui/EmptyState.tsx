import { Image, type ImageSource } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { LottieProps } from '../platform/lottie/types';
import { LottieLoader } from './animations/LottieLoader';
import { SvgDrawing } from './SvgDrawing';
import { TextView } from './TextView';

type Picture =
  | { imageType: 'json'; imageUrl: LottieProps['source'] }
  | { imageType: 'svg'; imageUrl: string }
  | { imageType?: 'image'; imageUrl: ImageSource | number };

type EmptyStateProps = Picture & {
  width?: number | string;
  height?: number | string;
  description?: string;
  children?: ReactNode;
};

export function EmptyState(props: EmptyStateProps) {
  const size = { width: Number(props.width ?? 220), height: Number(props.height ?? 220) };

  return (
    <View style={styles.column}>
      <View style={size}>{renderPicture(props, size)}</View>
      <TextView small align="center" mb={16} mh={16} style={styles.text}>
        {props.description}
      </TextView>
      <View style={styles.action}>{props.children}</View>
    </View>
  );
}

function renderPicture(props: Picture, size: { width: number; height: number }) {
  if (props.imageType === 'json') return <LottieLoader source={props.imageUrl} loop />;
  if (props.imageType === 'svg') return <SvgDrawing svg={props.imageUrl} {...size} />;
  return <Image source={props.imageUrl} contentFit="contain" style={size} />;
}

const styles = StyleSheet.create({
  column: { flexGrow: 1, flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  // Avoids a single word in the last line.
  text: { maxWidth: 280 },
  action: { flexDirection: 'row', justifyContent: 'center' },
});
