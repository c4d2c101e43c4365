import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { Button } from './Button';
import { FullScreenModal } from './FullScreenModal';
import { palette } from './palette';
import { SlideUpCard } from './SlideUpCard';
import { supportEmail } from './supportEmail';
import { TextView } from './TextView';

interface AccountBlockedModalProps {
  userBlocked?: boolean;
  confirmAction?: () => void;
  hideConfirmButton?: boolean;
}

/** Tells that the app takes a break from new sign-ups and deposits. */
export function AccountBlockedModal(props: AccountBlockedModalProps) {
  const { userBlocked, confirmAction, hideConfirmButton } = props;
  return (
    <FullScreenModal transparent>
      <SlideUpCard>
        <View style={styles.panel}>
          <TextView h2 align="center" style={styles.title}>
            Account Blocked
          </TextView>
          <Image source={require('../imagesv2/ui/player_rested.svg')} style={styles.picture} />
          <TextView h1 align="center" mt={16} style={{ color: palette.red }}>
            We&apos;re taking a break.
          </TextView>
          <TextView small fontSize={18} align="center" mt={4} mb={6} style={styles.text}>
            We&apos;re not accepting any more new signups or deposits as we are taking a break due
            to the burden of new GST regulations that has impacted our users &amp; us. If you have
            an account already with balance, please login &amp; withdraw.
          </TextView>
          <TextView h3 align="center" mb={24} style={styles.text}>
            Thank you.
          </TextView>
          <View style={styles.line} />
          <TextView small fontSize={18} opacity={0.8} align="center" mt={16} style={styles.text}>
            If you have more queries, Please reach out to {supportEmail}
          </TextView>
        </View>
        {!hideConfirmButton && (
          <Button
            primary
            width="40%"
            borderRadius={10}
            style={styles.button}
            onPress={() => confirmAction?.()}
          >
            <TextView btnLight>{userBlocked ? 'EXIT' : 'OKAY'}</TextView>
          </Button>
        )}
      </SlideUpCard>
    </FullScreenModal>
  );
}

const styles = StyleSheet.create({
  panel: {
    padding: 16,
    // Room for the button, which lies over the lower edge.
    paddingBottom: 40,
    borderRadius: 4,
    backgroundColor: '#FFF',
  },
  title: { color: palette.darkforeground },
  picture: { width: 180, height: 180, alignSelf: 'center' },
  text: { color: '#000' },
  line: { height: 1, backgroundColor: 'rgba(0,0,0,0.12)' },
  button: { marginTop: -20, alignSelf: 'center', backgroundColor: palette.red },
});
