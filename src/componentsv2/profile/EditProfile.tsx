import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { refreshChatUser } from '../../api/chat/refreshChatUser';
import { store } from '../../core/store';
import { validationMessage } from '../../core/validation/validationMessage';
import type { ProfileScreenProps } from '../../shell/wrappers';
import { StateField } from '../../ui/account/StateField';
import { Button } from '../../ui/Button';
import { BirthDateFields } from '../../ui/forms/BirthDateFields';
import { FormAlert, TooYoungAlert } from '../../ui/forms/FormAlert';
import { InputBox } from '../../ui/forms/InputBox';
import { useIfFocused } from '../../ui/hooks/useIfFocused';
import { usePending } from '../../ui/hooks/usePending';
import { useStableCallback } from '../../ui/hooks/useStableCallback';
import { useUnsavedChangesGuard } from '../../ui/hooks/useUnsavedChangesGuard';
import { KeyboardAware } from '../../ui/layout/KeyboardAware';
import { Screen } from '../../ui/layout/Screen';
import { Loader } from '../../ui/Loader';
import { UnsavedAlert } from '../../ui/overlays/UnsavedAlert';
import { photoFile } from '../../ui/permissions/photoFile';
import { TextView } from '../../ui/TextView';
import { card } from '../../ui/theme/card';
import { GenderField } from './edit/GenderField';
import { PasswordCard } from './edit/PasswordCard';
import { type Passwords, getPasswordErrors } from './edit/passwords';
import { type ProfileField, toProfileEdit } from './edit/profileForm';
import { ProfilePhoto } from './edit/ProfilePhoto';
import { useProfileForm } from './edit/useProfileForm';

export function EditProfile(props: ProfileScreenProps) {
  const { navigation, actions, userReducer, commonReducer } = props;
  const { userData: user, restrictedStates } = userReducer;
  const form = useProfileForm(user, restrictedStates.restricted_states);
  const [passwords, setPasswords] = useState<Passwords>([]);
  const inputs = useRef<Partial<Record<ProfileField | number, TextInput | null>>>({});
  const keepInput = (field: ProfileField | number) => (input: TextInput | null) => {
    inputs.current[field] = input;
  };
  const [ifFocused] = useIfFocused();
  // Changes that are made during the request are not saved yet.
  const [ifFocusedAndUnchanged] = useIfFocused(form.edits);
  const guard = useUnsavedChangesGuard(form.hasChanged);

  const load = useEffectEvent(() => {
    void actions.getUserProfile(user.id);
    void actions.getProfile();
  });
  useEffect(() => load(), []);

  const [isSaving, save] = usePending(async () => {
    const passwordErrors = getPasswordErrors(passwords, !!user.is_password_availabe);
    const invalid = [...form.markEmpty(), ...[0, 1].filter((index) => passwordErrors[index])];
    if (invalid.length > 0) {
      const firstInput = invalid.map((field) => inputs.current[field]).find(Boolean);
      return firstInput?.focus();
    }
    const { photo } = form;
    const picture = photo && {
      profile_image: photo.source,
      file_name: photoFile(photo).file_name || 'Profile',
    };
    const goBack = ifFocusedAndUnchanged(navigation.goBack);
    if (!(await actions.updateProfile({ ...toProfileEdit(form.values), ...picture }))) return;
    goBack();
    form.removeSavedPhoto(photo);
    void actions.getUserProfile(user.id);
    const { userData: saved } = store.getState().userReducer;
    void refreshChatUser(saved, saved.profile_photo_large);
  });

  const finishPasswordChange = useStableCallback(() => {
    if (!form.hasChanged) return navigation.goBack();
    // Other changes are still unsaved. The reloaded profile shows that the user has a password now.
    setPasswords([]);
    void actions.getProfile();
  });
  const savePassword = async (first: string, second: string) => {
    const finish = ifFocused(finishPasswordChange);
    if (user.is_password_availabe) {
      if (await actions.changePassword({ old_password: first, new_password: second })) finish();
    } else if (await actions.addPassword({ password: second })) setTimeout(finish, 500);
  };

  return (
    <Screen
      title="Edit Profile"
      onBack={guard.goBack}
      maintenanceStatus={commonReducer.serverMaintenances}
      retry={() => void actions.onServiceMaintanenceCheck(() => void actions.getProfile())}
    >
      {!userReducer.userProfileLoaded ? (
        <Loader description="Loading Profile" contentName="Your details" />
      ) : (
        <KeyboardAware>
          <ProfilePhoto
            uri={form.photo?.uri || user.profile_photo_large}
            onChange={form.changePhoto}
          />
          <View style={styles.card}>
            <TextView h3 truncate align="center" accessibilityRole="header">
              {user.team_name}
            </TextView>
            <InputBox
              label="Your Full name"
              value={form.values.name}
              inputRef={keepInput('name')}
              onChange={(text, _name, isMistake) => form.change('name', text, isMistake)}
              onSubmitEditing={() => inputs.current.email?.focus()}
              showValidationError={form.errors.name}
              validationError={validationMessage.name.emptyError}
            />
            {!user.email_verified && (
              <InputBox
                type="email"
                label="Your Email"
                value={form.values.email}
                inputRef={keepInput('email')}
                onChange={(text, _name, isMistake) => form.change('email', text, isMistake)}
                showValidationError={form.errors.email}
                {...validationMessage.email}
              />
            )}
            <StateField
              state={form.values.state}
              restrictedStates={restrictedStates.restricted_states}
              listHeight={480}
              onPick={(state) => form.change('state', state)}
            />
            <GenderField
              gender={form.values.gender}
              onPick={(gender) => form.change('gender', gender)}
            />
            <TextView extraSmall mt={4}>
              Date of Birth (DD-MM-YYYY)
            </TextView>
            <BirthDateFields
              parts={form.values}
              isErrorShown={(name) =>
                !!form.errors[name] || (name === 'date' && form.isInvalidDate)
              }
              onChange={(text, name, isMistake) => form.change(name, text, isMistake)}
              inputRef={keepInput('date')}
            />
            {form.isTooYoung && <TooYoungAlert />}
            {form.errors.state && <FormAlert>Please select your state</FormAlert>}
            <Button
              primary
              disabled={!form.hasChanged || !form.isValid}
              loading={isSaving}
              label="SAVE CHANGES"
              onPress={save}
            />
          </View>
          <PasswordCard
            isChange={!!user.is_password_availabe}
            passwords={passwords}
            onChange={setPasswords}
            keepInput={keepInput}
            onSave={savePassword}
          />
        </KeyboardAware>
      )}
      <UnsavedAlert guard={guard} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  card: { ...card, gap: 12, marginHorizontal: 16, marginBottom: 16, padding: 12 },
});
