import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import type { Actions } from '../../../api';
import { permissions } from '../../../platform/permissions';
import { Button } from '../../../ui/Button';
import { usePending } from '../../../ui/hooks/usePending';
import { Scroll } from '../../../ui/layout/Scroll';
import { PermissionSetting } from '../../../ui/permissions/PermissionSetting';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { collectPhoneContacts } from './phoneContacts';
import { SvgHtmlView } from './SvgHtmlView';

interface ContactPermissionViewProps {
  actions: Pick<Actions, 'contactList' | 'ContactPermission'>;
}

/** Requests the contacts permission, and puts the contacts into the Redux store. */
export function ContactPermissionView({ actions }: ContactPermissionViewProps) {
  const [isReading, read] = usePending(async () => {
    try {
      actions.contactList(await collectPhoneContacts());
      actions.ContactPermission(true);
    } catch {
      // The user can press the button again.
    }
  });
  const requestPermission = async () => {
    if ((await permissions.request('READ_CONTACTS')) === 'granted') read();
    else await PermissionSetting('READ_CONTACTS');
  };

  if (isReading) {
    return (
      <View style={styles.middle}>
        <SvgHtmlView width={300} height={300} />
      </View>
    );
  }
  return (
    <Scroll contentContainerStyle={styles.page}>
      <TextView h2 align="center">
        Play with your Contacts 🤝
      </TextView>
      <TextView small align="center" width={280} opacity={0.8}>
        Syncing contacts will help you to find and play with your friends and family in Zorvani
      </TextView>
      <Image
        source={require('../../../imagesv2/chat/contact-sync.svg')}
        contentFit="contain"
        style={styles.picture}
      />
      <TextView extraSmall align="center" width={280} opacity={0.6}>
        We won&apos;t store or share your contacts. All your contacts will be safe and secure.
      </TextView>
      <Button
        primary
        enablethrottle
        width={280}
        label="Allow permission"
        textTransform="uppercase"
        onPress={() => void requestPermission()}
      />
    </Scroll>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16 },
  // Leaves room for the button on small phones.
  picture: { width: 200, height: Math.min(250, palette.windowHeight - 440) },
});
