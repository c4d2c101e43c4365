import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import type { PhoneContact } from '../../../core/records/social';
import { Button } from '../../../ui/Button';
import { usePending } from '../../../ui/hooks/usePending';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { inviteBySms } from './inviteBySms';

interface InviteRowProps {
  contact: PhoneContact;
  teamName: string;
  isShaded: boolean;
  isInvited: boolean;
  onInvited: (mobileNumber: string) => void;
}

/** In ms. The SMS app still covers the row for a moment. */
const INVITED_DELAY = 1000;

export function InviteRow({ contact, teamName, isShaded, isInvited, onInvited }: InviteRowProps) {
  const { mobile_number: number = '', contact_name: name } = contact;
  const [isSending, send] = usePending(async () => {
    try {
      await inviteBySms(number, teamName);
      setTimeout(() => onInvited(number), INVITED_DELAY);
    } catch {
      // The user has not sent the SMS.
    }
  });

  return (
    <View style={[styles.row, isShaded && styles.shaded]}>
      <View style={styles.tile}>
        <Image
          source={require('../../../imagesv2/chat/contact-person.svg')}
          style={styles.person}
        />
      </View>
      <View style={styles.texts}>
        {!!name && (
          <TextView smallBold truncate2>
            {name}
          </TextView>
        )}
        <TextView extraSmall opacity={0.6} style={tabular}>
          {number}
        </TextView>
      </View>
      {isInvited ? (
        <View style={styles.pill}>
          <TextView extraSmall>Invitation sent! ✔</TextView>
        </View>
      ) : (
        <Button
          primary
          enablethrottle
          sm
          width={80}
          loading={isSending}
          accessibilityLabel={`Invite ${name || number}`}
          label="Invite"
          fontSize={12}
          textTransform="uppercase"
          onPress={send}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  shaded: { backgroundColor: palette.card },
  tile: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: palette.emptyState,
  },
  person: { width: 20, height: 20 },
  texts: { flex: 1, gap: 2 },
  pill: {
    width: 140,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: palette.emptyState,
  },
});
