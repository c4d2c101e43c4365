/*
 * Shows the user's referral code with a copy button, and shares an invitation made from
 * `template`. The picture of the invitation starts loading when its address is known, not when the
 * user taps, and the promise is kept in a ref until `shareCode` needs it. Sharing waits for that
 * promise within a time limit, fills the code into the text and opens the share sheet. The button
 * shows its loading state through `isSharing` meanwhile.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { withTimeout } from '../../../core/async/withTimeout';
import { loadAsDataUri } from '../../../core/dataUri';
import { fillShareText } from '../../../core/format/fillShareText';
import type { ShareTemplate } from '../../../core/records/user';
import { clipboard } from '../../../platform/clipboard';
import { share } from '../../../platform/share';
import { Button } from '../../../ui/Button';
import { useIfFocused } from '../../../ui/hooks/useIfFocused';
import { usePending } from '../../../ui/hooks/usePending';
import { useTimedFlag } from '../../../ui/hooks/useTimedFlag';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { TextView } from '../../../ui/TextView';
import { icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';

interface ReferralCodeCardProps {
  code?: string;
  template?: ShareTemplate;
}

/** In ms. If the image takes longer to load, the invitation is shared without it. */
const IMAGE_TIMEOUT = 8000;

/** Friends have to type the code, so long ones get a smaller font instead of being cut off. */
const CODE_WIDTH = 280;

export function ReferralCodeCard({ code = '', template = {} }: ReferralCodeCardProps) {
  // Without a message in the template, the text is just the placeholder, which is then filled with
  // the code. Defaults replace `undefined` only, so an empty message stays empty.
  const { image_url: url, title, message = '{{referral_code}}' } = template;
  // A ref and not state, because a finished download changes nothing on the screen.
  const picture = useRef<Promise<string | undefined>>(undefined);
  useEffect(() => {
    // A new address replaces the promise of the old one, and no address clears it, so an outdated
    // picture isn't shared.
    picture.current = url ? loadAsDataUri(url) : undefined;
  }, [url]);

  // Started only after the clipboard has accepted the code; a failed copy shows nothing.
  const copied = useTimedFlag(2000);
  const [ifFocused] = useIfFocused();
  const [isSharing, shareCode] = usePending(async () => {
    // Stays `undefined` if the callback below isn't run, hence the `?.` where it is awaited.
    let sharing: Promise<unknown> | undefined;
    const open = ifFocused((image?: string) => {
      const text = fillShareText(message, { referral_code: code });
      sharing = share.open({ title, message: text, url: image, subject: 'Subject' });
    });
    // Without a picture there is nothing to wait for, and the sheet opens without one.
    open(picture.current && (await withTimeout(picture.current, IMAGE_TIMEOUT)));
    // Rejects if the user closes the share sheet.
    await sharing?.catch(() => {});
  });

  return (
    <View style={styles.place}>
      <LinearGradient colors={['#2E3FA8', '#25316F']} style={styles.card}>
        <TextView light align="center">
          Your Referral code to invite your friends is
        </TextView>
        <View style={styles.line}>
          <TextView
            h1
            fontSize={Math.max(14, Math.min(28, CODE_WIDTH / code.length))}
            align="center"
            style={styles.code}
          >
            {code}
          </TextView>
          <IconButton
            accessibilityLabel="Copy"
            width={44}
            height={44}
            onPress={() => void clipboard.setText(code).then(copied.begin, () => {})}
          >
            <Icon name={icons.copy} width={22} height={22} />
          </IconButton>
        </View>
        <TextView extraSmall accessibilityLiveRegion="polite" style={styles.copied}>
          {copied.isOn && 'Copied'}
        </TextView>
      </LinearGradient>
      <Button primary width="70%" loading={isSharing} label="SHARE THE CODE" onPress={shareCode} />
    </View>
  );
}

/**
 * The left padding of `line` equals the width of the copy button, which keeps the code centred.
 * `copied` has a fixed height, so the card doesn't grow when the word appears.
 */
const styles = StyleSheet.create({
  place: { alignItems: 'center' },
  card: {
    alignSelf: 'stretch',
    alignItems: 'center',
    paddingTop: 12,
    paddingHorizontal: 16,
    paddingBottom: 28,
    // The button overlaps the lower edge.
    marginBottom: -24,
    borderRadius: 12,
  },
  line: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%', paddingLeft: 44 },
  code: { flexShrink: 1 },
  copied: { height: 18, color: palette.secondary },
});
