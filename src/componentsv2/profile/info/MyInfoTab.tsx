import dayjs from 'dayjs';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { getAadhaarRefusal } from '../../../core/aadhaarOutcome';
import { isPlaystoreBuild } from '../../../core/config';
import type { SocialProfile } from '../../../core/records/social';
import type { RootState } from '../../../core/store';
import type { Navigation } from '../../../shell/NavigationService';
import { contactPage } from '../../../ui/account/contactPage';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { TextView } from '../../../ui/TextView';
import { profileIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { TalkBubble } from '../../../ui/tour/TalkBubble';
import { InfoCard, InfoField, ReviewBadge } from './InfoCard';
import { getReviewStatus, isKycComplete, maskAadhaarNumber } from './proofs';

interface MyInfoTabProps {
  profile: SocialProfile;
  navigation: Pick<Navigation, 'navigate'>;
}

export function MyInfoTab({ profile, navigation }: MyInfoTabProps) {
  const user = useSelector((state: RootState) => state.userReducer.userData);
  const isLoaded = useSelector((state: RootState) => state.userReducer.userProfileLoaded);
  const { bank, upi } = useSelector((state: RootState) => state.withdrawReducer.paymentList);

  const refusal = getAadhaarRefusal(user);
  const { profile_created_date: created } = profile;
  return (
    <View style={styles.page}>
      <InfoCard title="Profile Details">
        <InfoField label="Email" value={profile.email} />
        <InfoField isRight label="Mobile" value={profile.mobile_number} />
        <InfoField label="Created on" value={created && dayjs(created).format('DD/MM/YYYY')} />
      </InfoCard>
      {isPlaystoreBuild && user.aadhar_status === 'Verified' && (
        <AadhaarCard number={user.aadhar_number} />
      )}
      {profile.is_pan_uploaded && (
        <InfoCard title="Pan Details">
          <InfoField label="Name" value={profile.pan_name} />
          <ReviewBadge review={getReviewStatus(profile.pan_status)} />
          <InfoField label="PAN No." value={profile.pan_number} />
          <InfoField isRight label="DOB" value={profile.pan_dob?.split('-').reverse().join('/')} />
        </InfoCard>
      )}
      {!!bank.beneId && (
        <InfoCard title="Bank Details">
          <InfoField label="A/C No." value={bank.account_number} />
          <ReviewBadge review={bank.is_active ? 'Verified' : 'In-review'} />
          <InfoField label="IFSC" value={bank.ifsc?.toUpperCase()} />
        </InfoCard>
      )}
      {!!upi.beneId && (
        <InfoCard title="UPI">
          <InfoField label="UPI ID" value={upi.account_number} />
          <ReviewBadge review="Verified" />
        </InfoCard>
      )}
      {!isLoaded ? null : isPlaystoreBuild && refusal ? (
        <Prompt
          text={refusal.description}
          label="Contact us"
          onPress={() => navigation.navigate('StaticWebView', contactPage(user))}
        />
      ) : isPlaystoreBuild && user.aadhar_status !== 'Verified' ? (
        <AadhaarPrompt
          onPress={() => navigation.navigate('KycAadhaar', { fromScreen: 'MyProfile' })}
        />
      ) : (
        !isKycComplete(user) && (
          <Prompt
            text="Verify your KYC details to withdraw winnings."
            label="UPLOAD NOW"
            onPress={() => navigation.navigate('Kyc')}
          />
        )
      )}
    </View>
  );
}

function AadhaarCard({ number }: { number?: string }) {
  const [isExplained, setExplained] = useState(false);
  return (
    <View style={styles.raised}>
      <InfoCard title="Aadhaar Details">
        <InfoField label="Aadhaar Details" value={maskAadhaarNumber(number)}>
          <IconButton
            accessibilityLabel="About the Aadhaar number"
            width={14}
            height={14}
            onPress={() => setExplained((current) => !current)}
          >
            <Icon
              name={profileIcons.infoFillIcon}
              width={14}
              height={14}
              fillColor={palette.help}
            />
          </IconButton>
        </InfoField>
        <ReviewBadge review="Verified" />
      </InfoCard>
      {isExplained && (
        <TalkBubble
          width={300}
          textph={8}
          placement="bottom"
          text="We don’t have access to your full Aadhaar number. DigiLocker only shares the last 4 digits with us."
          arrow={styles.toInfo}
          style={styles.overField}
        />
      )}
      <View style={styles.secret}>
        <Icon name={profileIcons.lock} width={12} height={12} />
        <TextView extraSmall opacity={0.6}>
          Only you can see these details, others cannot see them.
        </TextView>
      </View>
    </View>
  );
}

interface PromptProps {
  text: string;
  label: string;
  onPress: () => void;
}

const Prompt = ({ text, label, onPress }: PromptProps) => (
  <View style={styles.prompt}>
    <TextView align="center" opacity={0.8}>
      {text}
    </TextView>
    <Button primary sm width={200} label={label} textTransform="uppercase" onPress={onPress} />
  </View>
);

function AadhaarPrompt({ onPress }: Pick<PromptProps, 'onPress'>) {
  const [isExplained, setExplained] = useState(false);
  return (
    <View style={styles.why}>
      <Prompt
        text="Verify Aadhaar to join paid leagues and deposit money"
        label="Verify Aadhaar"
        onPress={onPress}
      />
      {isExplained && (
        <Pressable accessibilityRole="button" onPress={() => setExplained(false)}>
          <TalkBubble
            width={300}
            textph={8}
            placement="bottom"
            text="As per the State Government’s law, we need to verify that you are not from a restricted state and you are above 18 years old"
          />
        </Pressable>
      )}
      <Pressable
        accessibilityRole="button"
        onPress={() => setExplained((current) => !current)}
        style={styles.link}
      >
        <TextView underline>Why?</TextView>
        <Icon name={profileIcons.questionMark} width={16} height={16} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingVertical: 12, paddingHorizontal: 10 },
  /** The explanation overlaps the card above. */
  raised: { zIndex: 1 },
  overField: { position: 'absolute', left: 8, bottom: 76 },
  toInfo: { left: 90 },
  secret: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    marginTop: 8,
  },
  prompt: { alignItems: 'center', gap: 12, paddingTop: 12 },
  why: { alignItems: 'center', gap: 12 },
  link: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 4, padding: 8 },
});
