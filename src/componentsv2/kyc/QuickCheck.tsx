import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { refreshChatUser } from '../../api/chat/refreshChatUser';
import {
  type DateParts,
  isRealDate,
  isUnderAge,
  parseBirthDate,
  toServerBirthDate,
} from '../../core/validation/birthDate';
import type { SocialScreenProps } from '../../shell/wrappers';
import { StateField } from '../../ui/account/StateField';
import { Button } from '../../ui/Button';
import { BirthDateFields } from '../../ui/forms/BirthDateFields';
import { Checkbox } from '../../ui/forms/Checkbox';
import { TooYoungAlert } from '../../ui/forms/FormAlert';
import { useSubmit } from '../../ui/hooks/usePending';
import { useServerNow } from '../../ui/hooks/useServerNow';
import { useUnsavedChangesGuard } from '../../ui/hooks/useUnsavedChangesGuard';
import { useWhenFocused } from '../../ui/hooks/useWhenFocused';
import { KeyboardAware } from '../../ui/layout/KeyboardAware';
import { Screen } from '../../ui/layout/Screen';
import { Loader } from '../../ui/Loader';
import { UnsavedAlert } from '../../ui/overlays/UnsavedAlert';
import { TextView } from '../../ui/TextView';
import { footerStyle } from '../../ui/theme/footerStyle';
import { palette } from '../../ui/theme/palette';
import { toProfileEdit, toProfileForm } from '../profile/edit/profileForm';
import { useWaitForProfile } from './useWaitForProfile';

const fields = ['date', 'month', 'year'] as const;

const noErrors = { date: false, month: false, year: false };

/** Asks for state and date of birth. Closes if the profile loads late and contains both. */
export function QuickCheck(props: SocialScreenProps) {
  const { navigation } = props;
  const isProfileLoaded = useWaitForProfile(
    ({ state, dob }) => state && dob && navigation.goBack(),
  );

  if (isProfileLoaded) return <AgeAndStateForm {...props} />;
  return (
    <Screen title="Quick Check" onBack={navigation.goBack}>
      <Loader description="Loading your details" contentName="Your details" />
    </Screen>
  );
}

function AgeAndStateForm(props: SocialScreenProps) {
  const { navigation, actions, userReducer, commonReducer } = props;
  const { userData, restrictedStates } = userReducer;
  const { restricted_states: barred } = restrictedStates;
  const [stored] = useState({ state: userData.state, parts: parseBirthDate(userData.dob) });
  const [state, setState] = useState(stored.state);
  const [parts, setParts] = useState<DateParts>(stored.parts);
  const [errors, setErrors] = useState(noErrors);
  const [isAgreed, setAgreed] = useState(false);
  const [isBarred, setBarred] = useState(false);
  const now = useServerNow();
  const whenFocused = useWhenFocused();

  const load = useEffectEvent(() => {
    void actions.getUserProfile(userData.id);
    void actions.getProfile();
  });
  useEffect(() => load(), []);

  const isChanged =
    state !== stored.state || fields.some((name) => parts[name] !== stored.parts[name]);
  const isTooYoung = isUnderAge(parts, now);
  const isDateFilled = fields.every((name) => parts[name] && !errors[name]);
  const isInvalidDate = isDateFilled && !isRealDate(parts);
  const canSave =
    isDateFilled && !isInvalidDate && isAgreed && isChanged && !isTooYoung && !isBarred && !!state;

  const setFieldError = (_text: string, name: keyof DateParts, isMistake: boolean) =>
    setErrors((current) => ({ ...current, [name]: isMistake }));
  const pickState = (code: string) => {
    setState(code);
    setBarred(barred.includes(code));
  };

  const [isSaving, save] = useSubmit(async () => {
    const { dob } = userData;
    const edit = toProfileEdit({ ...toProfileForm({ ...userData, state }), ...parts });
    actions.updateUserDataAction({ state, dob: toServerBirthDate(parts).toISOString() });
    void refreshChatUser(userData, userData.profile_photo_large);
    if (await actions.updateProfilePS(edit)) {
      void actions.getUserProfile(userData.id);
      setTimeout(() => whenFocused(navigation.goBack), 100);
      return;
    }
    // Restores the saved values, since they decide whether the user may play for money.
    actions.updateUserDataAction({ state: userData.state, dob });
  });

  const guard = useUnsavedChangesGuard(isChanged);

  return (
    <Screen
      title="Quick Check"
      onBack={guard.goBack}
      maintenanceStatus={commonReducer.serverMaintenances}
      retry={() => void actions.onServiceMaintanenceCheck(() => void actions.getProfile())}
    >
      <KeyboardAware
        footer={
          <View style={styles.footer}>
            <Checkbox
              active={isAgreed}
              onChange={setAgreed}
              label="I confirm that the above given details are correct"
            />
            <Button
              primary
              disabled={!canSave}
              loading={isSaving}
              label="SAVE CHANGES"
              onPress={save}
            />
          </View>
        }
      >
        <Image
          source={require('../../imagesv2/kyc/quick_check.svg')}
          contentFit="contain"
          style={styles.picture}
        />
        <View style={styles.card}>
          <TextView extraSmall>Select State</TextView>
          <StateField state={state} restrictedStates={barred} onPick={pickState} />
          <TextView extraSmall mt={8}>
            Date of Birth (DD-MM-YYYY)
          </TextView>
          <View style={styles.parts}>
            <BirthDateFields
              parts={parts}
              isErrorShown={(name) => errors[name] || (name === 'date' && isInvalidDate)}
              onChange={(text, name, isMistake) => {
                setParts((current) => ({ ...current, [name]: text }));
                setFieldError(text, name, isMistake);
              }}
              onBlur={setFieldError}
            />
          </View>
          <TextView extraSmall opacity={0.6} lineHeight={16}>
            As per the State Governments’ law, we need to verify that you are not from a restricted
            state and you are above 18 years old
          </TextView>
          {isTooYoung && <TooYoungAlert />}
        </View>
      </KeyboardAware>
      <UnsavedAlert guard={guard} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  // Fills the space above the form.
  picture: { flexGrow: 1, flexBasis: 60, maxHeight: 200, marginVertical: 16 },
  card: {
    gap: 8,
    marginHorizontal: 16,
    marginBottom: 16,
    padding: 16,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: palette.divider,
    borderRadius: 12,
    backgroundColor: palette.card,
  },
  parts: { marginBottom: 8 },
  footer: {
    ...footerStyle,
    gap: 12,
  },
});
