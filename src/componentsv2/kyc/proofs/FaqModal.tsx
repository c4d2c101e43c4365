import { Image } from 'expo-image';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Button } from '../../../ui/Button';
import { useInsets } from '../../../ui/hooks/useInsets';
import { useSlideUp } from '../../../ui/hooks/useSlideUp';
import { ScreenModal } from '../../../ui/overlays/ScreenModal';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { NumberedPoint } from '../NumberedPoint';

interface FaqModalProps {
  picture: number;
  questions: readonly (readonly [question: string, answer: string])[];
  confirmAction: () => void;
}

/** The back button does not close it. */
function FaqModal({ picture, questions, confirmAction }: FaqModalProps) {
  const slide = useSlideUp(palette.screenHeight, 300);
  const { bottom } = useInsets();
  return (
    <ScreenModal>
      <View aria-modal style={[styles.veil, { paddingBottom: 16 + bottom }]}>
        <Animated.View style={[styles.card, slide]}>
          <ScrollView style={styles.panel} contentContainerStyle={styles.content}>
            <Image source={picture} contentFit="contain" style={styles.picture} />
            {questions.map(([question, response], index) => (
              <NumberedPoint key={question} number={index + 1}>
                <TextView smallBold>{question}</TextView>
                <TextView extraSmall opacity={0.8} lineHeight={18}>
                  {response}
                </TextView>
              </NumberedPoint>
            ))}
          </ScrollView>
          <Button
            primary
            width="60%"
            style={styles.button}
            label="Got it!"
            textTransform="uppercase"
            onPress={confirmAction}
          />
        </Animated.View>
      </View>
    </ScreenModal>
  );
}

export const PanFaqModal = ({ confirmAction }: Pick<FaqModalProps, 'confirmAction'>) => (
  <FaqModal
    picture={require('../../../imagesv2/kyc/pan-front.svg')}
    questions={[
      [
        'Why PAN card is Required?',
        'To verify you are above 18 years old and for TDS deductions as proposed by government.',
      ],
      ['Whose PAN card to upload?', 'PAN Card & bank a/c should belongs to the same person.'],
      [
        'What not to upload?',
        'Don’t upload the Xerox copy, fake PAN card proof or someone else’s card.',
      ],
    ]}
    confirmAction={confirmAction}
  />
);

export const BankFaqModal = ({ confirmAction }: Pick<FaqModalProps, 'confirmAction'>) => (
  <FaqModal
    picture={require('../../../imagesv2/kyc/bank.svg')}
    questions={[
      [
        'Why Bank Proof is Required?',
        'Bank verification is required for us to transfer the money to same person & to a valid bank account.',
      ],
      ['Whose Bank details to upload?', 'PAN Card & bank a/c should belongs to the same person.'],
      ['Can I add Paytm bank details?', 'Yes, you can add Paytm Bank as a withdrawal option.'],
    ]}
    confirmAction={confirmAction}
  />
);

const styles = StyleSheet.create({
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingTop: 48,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  card: { width: '90%', flexShrink: 1, alignItems: 'center' },
  panel: { width: '100%', flexGrow: 0, borderRadius: 10, backgroundColor: '#121A30' },
  content: { gap: 16, padding: 16, paddingBottom: 44 },
  picture: { alignSelf: 'center', width: 80, height: 48 },
  button: { marginTop: -20 },
});
