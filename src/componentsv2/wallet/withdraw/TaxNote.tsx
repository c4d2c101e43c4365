import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { callAllEvents } from '../../../core/analytics';
import { formatIndianCurrency } from '../../../core/format/currency';
import type { Id } from '../../../core/records/id';
import type { TdsInfo } from '../../../core/records/wallet';
import type { Navigation } from '../../../shell/NavigationService';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { TdsBreakupSheet } from '../tax/TdsBreakupSheet';
import { taxPolicy } from '../webPages';

interface TaxNoteProps {
  amount: number;
  /** The tax on the amount. Undefined if the user has no taxable winnings. */
  tax?: number;
  tdsInfo: TdsInfo;
  /** The whole amount that can be withdrawn. */
  available: number;
  userId?: Id;
  navigation: Navigation;
  /** Called when the explanation opens. */
  onOpen: () => void;
}

/** Names the tax on a withdrawal. A tap explains it, or shows the policy if there is no tax. */
export function TaxNote(props: TaxNoteProps) {
  const { amount, tax, tdsInfo, available, userId, navigation } = props;
  const [isOpen, setOpen] = useState(false);
  const log = (event: string) => callAllEvents(event, userId);
  const showPolicy = () => navigation.navigate('StaticWebView', taxPolicy);
  const press = () => {
    log(tax === undefined ? 'tax_deduction_check_policy' : 'tax_deduction_how_pressed');
    if (tax === undefined) return showPolicy();
    props.onOpen();
    setOpen(true);
  };
  return (
    <>
      <Pressable accessibilityRole="link" onPress={press} style={styles.row}>
        <Icon name={icons.infoIcon} width={16} height={16} fillColor={palette.yellow} />
        {tax === undefined ? (
          <TextView extraSmall underline style={styles.text}>
            Check new tax policy. Effective from April 1st
          </TextView>
        ) : (
          <TextView extraSmall style={styles.text}>
            {`After tax deduction (${formatIndianCurrency(tax, true)}), you will get ${formatIndianCurrency(amount - tax, true)} `}
            <TextView extraSmall underline style={styles.link}>
              How?
            </TextView>
          </TextView>
        )}
      </Pressable>
      <TdsBreakupSheet
        isOpen={isOpen}
        onClose={() => setOpen(false)}
        tdsInfo={tdsInfo}
        amount={amount}
        withdrawableAmount={available}
        confirmAction={() => {
          log('tax_deduction_got_it_pressed');
          setOpen(false);
        }}
        knowMore={() => {
          log('tax_deduction_know_more');
          showPolicy();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    backgroundColor: palette.lightforeground,
  },
  text: { flex: 1, color: palette.yellow },
  link: { color: palette.yellow },
});
