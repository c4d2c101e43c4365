import { StyleSheet } from 'react-native';

import { Lottie } from '../../platform/lottie';
import type { LottieProps } from '../../platform/lottie/types';

export function LottieLoader(props: Omit<LottieProps, 'style' | 'autoPlay'>) {
  return <Lottie {...props} autoPlay style={styles.full} />;
}

const styles = StyleSheet.create({ full: { width: '100%', height: '100%' } });
