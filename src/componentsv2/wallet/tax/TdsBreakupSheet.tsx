/*
 * Explains in a sheet how the tax on a withdrawal, or on all winnings, is worked out. The figures
 * come from taxBreakup, apart from the raw inputs repeated in the formulas, and are formatted as
 * text before they reach the small components below. Sections fold open one by one to reveal a
 * caption with the formula and lines with the numbers put in. If no tax is pending, a note
 * replaces the sections on deduction and credit. The sheet holds no state of its own except which
 * sections are open.
 */
import { Image } from 'expo-image';
import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { formatIndianCurrency } from '../../../core/format/currency';
import { taxBreakup } from '../../../core/money/taxBreakup';
import type { TdsInfo } from '../../../core/records/wallet';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/Icon';
import { Sheet } from '../../../ui/overlays/Sheet';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { arrowIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';

interface TdsBreakupSheetProps {
  isOpen: boolean;
  onClose: () => void;
  /**
   * Passed whole to taxBreakup; three of its fields are also read here to spell out the net
   * winnings.
   */
  tdsInfo: TdsInfo;
  /** The amount that the tax is calculated for. */
  amount: number;
  /** The whole amount that can be withdrawn. */
  withdrawableAmount: number;
  /** Explains the tax on all winnings instead of on one withdrawal. */
  fromWallet?: boolean;
  /**
   * Run by KNOW MORE. The sheet does not close itself at that point.
   */
  knowMore: () => void;
  /**
   * Run by GOT IT in place of onClose, so a caller that wants the sheet closed has to do it in
   * this callback.
   */
  confirmAction: () => void;
}

/**
 * Used for amounts that stand alone. The entry amount and the discount inside the brackets of the
 * winnings formula are formatted without the flag.
 */
const rupees = (amount: number) => formatIndianCurrency(amount, true);

/**
 * The flag fromWallet changes titles, captions and labels, hides the current transaction amount in
 * the footer, and picks tax.taxable over tax.remaining for one line. It is not passed to
 * taxBreakup, so the caller has to choose an amount that suits the mode.
 */
export function TdsBreakupSheet(props: TdsBreakupSheetProps) {
  const { isOpen, onClose, tdsInfo, amount, withdrawableAmount, fromWallet = false } = props;
  // Calculated again on every render, so the sections follow a changed amount at once. The 30% in
  // the texts is fixed wording, not read from this result: a different rate in taxBreakup would
  // need new texts here too. A pending value of 0 or less leads to the note that the tax has
  // already been deducted.
  const tax = taxBreakup(tdsInfo, amount, withdrawableAmount);
  // Missing fields count as 0, so the formula still shows numbers. With winnings of 5000, entries
  // of 3000 and freebies of 500 it reads 5000 - (3000-500). The value beside it is tax.winnings,
  // not a sum made here, so the two must follow the same rule.
  const { winnings_from_leagues = 0, total_worth = 0, freebies_used = 0 } = tdsInfo;
  return (
    <Sheet
      isOpen={isOpen}
      onClose={onClose}
      noOutsideTap
      bgColor={palette.darkforeground}
      header={
        <View style={styles.header}>
          <Image
            source={require('../../../imagesv2/wallet/tax.svg')}
            contentFit="contain"
            style={styles.picture}
          />
          <View style={styles.wide}>
            <TextView h3 style={styles.yellow} accessibilityRole="header">
              {fromWallet ? 'TDS break-up for net winnings' : 'TDS break-up of current transaction'}
            </TextView>
            <TextView extraSmall lineHeight={16}>
              Government&apos;s new tax rules require a 30% tax deduction on net winnings at the
              time of withdrawal.
            </TextView>
          </View>
        </View>
      }
      footer={
        <View style={styles.footer}>
          {!fromWallet && (
            <TextView extraSmall align="center">
              {`Current transaction amount: ${rupees(amount)}`}
            </TextView>
          )}
          <View style={styles.buttons}>
            <Button quaternary width="48%" onPress={props.knowMore}>
              <TextView btnLight fontSize={14} numberOfLines={1} style={styles.green}>
                KNOW MORE
              </TextView>
            </Button>
            <Button primary width="48%" label="GOT IT" onPress={props.confirmAction} />
          </View>
        </View>
      }
    >
      <View style={styles.card}>
        <Section title="Total Net winnings:" amount={rupees(tax.winnings)} colour="#59E8FF">
          <Caption>Winnings - (Total Entry amount - Discount/CB) = Net winnings</Caption>
          <Line
            label={`${rupees(winnings_from_leagues)} - (${formatIndianCurrency(total_worth)}-${formatIndianCurrency(freebies_used)})`}
            value={rupees(tax.winnings)}
            colour="#59E8FF"
          />
          <Line
            label={`Your TAX Liability for ${rupees(tax.winnings)} is`}
            value={rupees(tax.liability)}
          />
          <Line label="Previous tax deductions" value={rupees(tax.previous)} />
        </Section>
        {tax.pending > 0 ? (
          <>
            <Section
              title={fromWallet ? 'Pending tax deduction:' : 'Current tax deduction:'}
              amount={rupees(tax.deduction)}
              colour={palette.yellow}
            >
              <Caption>
                {fromWallet
                  ? '30% of the net winnings = Tax deduction'
                  : '30% of current transaction’s taxable amount = Tax deduction'}
              </Caption>
              <Line
                label={`30% of ${rupees(tax.taxable)}`}
                value={rupees(tax.deduction)}
                colour={palette.yellow}
              />
              <Line
                label={
                  fromWallet
                    ? 'Total taxable amount (current net winnings)'
                    : 'Remaining Taxable amount'
                }
                value={rupees(fromWallet ? tax.taxable : tax.remaining)}
              />
              <Line
                label={fromWallet ? 'Total non-taxable amount' : 'Remaining Non-taxable amount'}
                value={rupees(tax.nonTaxable)}
              />
            </Section>
            <Section
              title="Amount credit to your account:"
              amount={rupees(tax.credited)}
              colour="#34EA9A"
            >
              <Caption>
                {fromWallet
                  ? 'Net winnings - Tax deduction = Amount credit'
                  : 'Current transaction - Current tax deduction = Amount credit'}
              </Caption>
              <Line
                label={`${rupees(amount)} - ${rupees(tax.deduction)}`}
                value={rupees(tax.credited)}
                colour="#34EA9A"
              />
            </Section>
          </>
        ) : (
          <View style={styles.note}>
            <TextView extraSmall lineHeight={17}>
              {`Note: The tax of ${rupees(tax.liability)} has already been deducted for the net winnings of ${rupees(tax.winnings)}.`}
            </TextView>
            <TextView extraSmall>Your tax deduction for current withdraw is ₹0.</TextView>
          </View>
        )}
      </View>
    </Sheet>
  );
}

/**
 * The caller passes finished text and a colour; a section does no arithmetic.
 */
interface SectionProps {
  title: string;
  /** Shown while the section is closed. */
  amount: string;
  /**
   * Tints the amount in the title. The callers give the same colour to the line with the result,
   * which links the two when the section opens.
   */
  colour: string;
  children: ReactNode;
}

/**
 * A CSS-style transition of Reanimated, which is why the arrow sits in an Animated.View. The const
 * assertion keeps 'transform' as a literal type instead of widening it to string.
 */
const rotateTransition = { transitionProperty: 'transform', transitionDuration: 300 } as const;

/**
 * The amount leaves the title when the section opens, since the lines below then show it along
 * with its origin. The arrow turns from 90 to -90 degrees, half a circle. The children are mounted
 * only while the section is open, so any state inside them would be lost on closing.
 */
function Section({ title, amount, colour, children }: SectionProps) {
  // Kept per section, so opening one does not close another. All of them start closed.
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.section}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => setOpen((current) => !current)}
        style={styles.title}
      >
        <TextView smallBold fontSize={13} truncate2 style={styles.wide}>
          {title}
        </TextView>
        {!isOpen && (
          <TextView smallBold style={[tabular, { color: colour }]}>
            {amount}
          </TextView>
        )}
        <Animated.View
          style={[rotateTransition, { transform: [{ rotate: isOpen ? '-90deg' : '90deg' }] }]}
        >
          <Icon name={arrowIcons.arrowRight} width={16} height={16} />
        </Animated.View>
      </Pressable>
      {isOpen && <View style={styles.lines}>{children}</View>}
    </View>
  );
}

/**
 * Dimmed, to set the general formula apart from the lines with the user's own numbers.
 */
const Caption = ({ children }: { children: ReactNode }) => (
  <TextView extraSmall opacity={0.6}>
    {children}
  </TextView>
);

/**
 * A colour marks the line as a result: its value becomes bold and tinted. Without one, the value
 * stays in the small regular style. The label takes the remaining width and may wrap, while the
 * value keeps to the right edge.
 */
const Line = ({ label, value, colour }: { label: string; value: string; colour?: string }) => (
  <View style={styles.line}>
    <TextView extraSmall style={styles.wide}>
      {label}
    </TextView>
    <TextView
      small={!colour}
      smallBold={!!colour}
      style={[tabular, colour !== undefined && { color: colour }]}
    >
      {value}
    </TextView>
  </View>
);

/**
 * The style wide lets a text fill the row and pushes what follows to the edge; the header, section
 * titles and lines rely on it.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', gap: 12, paddingVertical: 12, paddingHorizontal: 16 },
  picture: { width: 45, height: 45 },
  wide: { flex: 1 },
  yellow: { color: palette.yellow },
  green: { color: palette.secondary },
  card: {
    marginHorizontal: 16,
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: palette.card,
  },
  section: {
    paddingHorizontal: 12,
    // The edge of the card hides the line below the last section.
    marginBottom: -StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: palette.divider,
  },
  title: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8 },
  lines: { gap: 8, paddingBottom: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  note: { gap: 8, padding: 12 },
  footer: { gap: 12, padding: 16 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
});
