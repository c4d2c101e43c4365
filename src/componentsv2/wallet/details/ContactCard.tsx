import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import type { UserData } from '../../../core/records/user';
import type { Transaction } from '../../../core/records/wallet';
import type { Navigation } from '../../../shell/NavigationService';
import { contactPage } from '../../../ui/account/contactPage';
import { CountDown } from '../../../ui/game/CountDown';
import { useServerNow } from '../../../ui/hooks/useServerNow';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { arrowIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { contactHint } from './contactHint';

interface ContactCardProps {
  transaction: Transaction;
  user: UserData;
  navigation: Pick<Navigation, 'navigate'>;
}

export function ContactCard({ transaction, user, navigation }: ContactCardProps) {
  const { text, deadline } = contactHint(transaction, useServerNow());

  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => navigation.navigate('StaticWebView', contactPage(user))}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <Image source={require('../../../imagesv2/wallet/contact.svg')} style={styles.picture} />
      <View style={styles.texts}>
        <TextView smallBold>Contact Us</TextView>
        {!!text && (
          <TextView extraSmall opacity={0.6} lineHeight={16}>
            {text}
          </TextView>
        )}
        {deadline !== undefined && (
          <CountDown matchDate={deadline} secondsRequired style={styles.time} />
        )}
      </View>
      <Icon name={arrowIcons.arrowRight} width={20} height={20} style={styles.arrow} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    ...card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
  },
  pressed: { backgroundColor: palette.lightforeground },
  picture: { width: 40, height: 40 },
  texts: { flex: 1, gap: 4 },
  time: { fontSize: 12, fontWeight: 'bold' },
  arrow: { opacity: 0.6 },
});
