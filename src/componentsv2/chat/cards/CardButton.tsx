import { StyleSheet } from 'react-native';

import { TouchOpacity } from '../../../ui/touchables';
import { TextView } from '../../../ui/TextView';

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
