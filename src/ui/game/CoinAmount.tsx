import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { shortIndianCurrency } from '../../core/format/currency';
import { TextView, type TextViewProps } from '../TextView';
import { tabular } from '../theme/fonts';
import { palette } from '../theme/palette';
import { Coin } from './Coin';

interface CoinAmountProps extends Pick<TextViewProps, 'fontSize'> {
  amount?: number | string;
  kind?: 'glimmo' | 'cash';
  coinSize?: number;
  unit?: string;
  /** For amounts that the user has earned or can earn. */
  isGreen?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A coin and an amount, which is never truncated or wrapped. */
export const CoinAmount = (props: CoinAmountProps) => (
  <View style={[styles.row, props.style]}>
    <Coin kind={props.kind} size={props.coinSize} />
    <TextView
      smallBold
      fontSize={props.fontSize}
      style={[tabular, props.isGreen && { color: palette.buttonGreen }]}
    >
      {shortIndianCurrency(props.amount)}
      {props.unit && ` ${props.unit}`}
    </TextView>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexShrink: 0, alignItems: 'center', gap: 4 },
});
