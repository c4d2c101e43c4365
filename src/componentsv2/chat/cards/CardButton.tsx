import { StyleSheet } from 'react-native';

import { TextView } from '../../../ui/TextView';
import { TouchOpacity } from '../../../ui/touchables';

interface CardButtonProps {
  label: string;
  color: string;
  onPress: () => void;
}

export const CardButton = ({ label, color, onPress }: CardButtonProps) => (
  <TouchOpacity onPress={onPress} style={[styles.foot, { backgroundColor: color }]}>
    <TextView smallBold>{label}</TextView>
  </TouchOpacity>
);

const styles = StyleSheet.create({
  foot: { height: 44, alignItems: 'center', justifyContent: 'center' },
});
