// No screen uses this component. It fills the space of its parent, with a padding.
import { StyleSheet, View, type ViewProps } from 'react-native';

interface ContentProps extends Omit<ViewProps, 'style'> {
  padder?: number;
}

export function Content({ padder = 10, ...rest }: ContentProps) {
  return <View {...rest} style={[styles.content, { padding: padder }]} />;
}

const styles = StyleSheet.create({ content: { flex: 1 } });
