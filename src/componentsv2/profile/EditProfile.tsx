import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, StyleSheet, type TextInput, View } from 'react-native';

import { refreshChatUser } from '../../api/chat/refreshChatUser';
import { isUnderAge } from '../../core/birthDate';
import { stateList } from '../../core/constants';
import { store } from '../../core/store';
import { validationMessage } from '../../core/validationMessage';
import type { ProfileScreenProps } from '../../shell/wrappers';
import { BirthDateFields } from '../../ui/BirthDateFields';
import { Button } from '../../ui/Button';
import { card } from '../../ui/card';
import { CustomCamera, type PickedImage } from '../../ui/CustomCamera';
import { FormAlert, TooYoungAlert } from '../../ui/FormAlert';
import { Icon } from '../../ui/Icon';
import { icons } from '../../ui/icons';
import { InputBox } from '../../ui/InputBox';
import { InputDropDown } from '../../ui/InputDropDown';
import { KeyboardAware } from '../../ui/KeyboardAware';
import { Loader } from '../../ui/Loader';
import { palette } from '../../ui/palette';
import { photoFile } from '../../ui/photoFile';
import { requestSettingsPermission } from '../../ui/requestSettingsPermission';
import { RestrictedStateModal } from '../../ui/RestrictedStateModal';
import { ScreenModal } from '../../ui/ScreenModal';
import { Screen } from '../../ui/Screen';
import { StateListSheet } from '../../ui/StateListSheet';
import { TextView } from '../../ui/TextView';
import { UnsavedAlert } from '../../ui/UnsavedAlert';
import { useServerNow } from '../../ui/useServerNow';
import { useUnsavedChangesGuard } from '../../ui/useUnsavedChangesGuard';
import { usePending } from '../../ui/usePending';
import { useIfFocused } from '../../ui/useIfFocused';
import { PasswordCard } from './edit/PasswordCard';
import { type Passwords, getPasswordErrors } from './edit/passwords';
import {
  genders,
  getEmptyFields,
  isChanged,
  isImpossibleDate,
  type ProfileField,
  toProfileEdit,
  toProfileForm,
} from './edit/profileForm';

type InvalidFields = Partial<Record<ProfileField, boolean>>;

export function EditProfile(props: ProfileScreenProps) {
  const { navigation, actions, userReducer, commonReducer } = props;
  const { userData: user, restrictedStates } = userReducer;
  const { restricted_states: restricted } = restrictedStates;
  const [edits, setEdits] = useState<Partial<ReturnType<typeof toProfileForm>>>({});
  const [invalidFields, setInvalidFields] = useState<InvalidFields>({});
  const [photo, setPhoto] = useState<PickedImage>();
  const [passwords, setPasswords] = useState<Passwords>([]);
  const [isStateRestricted, setStateRestricted] = useState(false);
  const [openSheet, setOpenSheet] = useState<'states' | 'genders' | 'camera' | 'barred'>();
  const now = useServerNow();
  const inputs = useRef<Partial<Record<ProfileField | number, TextInput | null>>>({});
  const [ifFocused] = useIfFocused();
  // Changes that are typed during the request are not saved yet.
  const [ifFocusedAndUnchanged] = useIfFocused(edits);

  const load = useEffectEvent(() => {
    void actions.getUserProfile(user.id);
    void actions.getProfile();
  });
  useEffect(() => load(), []);

  // Untouched fields follow the profile, which may be newer on the server.
  const stored = toProfileForm(user);
  const form = { ...stored, ...edits };
  const hasChanged = isChanged(form, stored) || !!photo;
  const isTooYoung = isUnderAge(form, now);
  const isInvalidDate = isImpossibleDate(form);
  const hasInvalidField = (['name', 'email', 'date', 'month', 'year'] as const).some(
    (field) => invalidFields[field],
  );
  const canSave =
    hasChanged && !isTooYoung && !isStateRestricted && !hasInvalidField && !isInvalidDate;

  const type = (text: string, field: ProfileField, isMistake: boolean) => {
    setEdits({ ...edits, [field]: text });
    setInvalidFields({ ...invalidFields, [field]: isMistake });
  };
  const closeList = () =>
    setOpenSheet((open) => (open === 'states' || open === 'genders' ? undefined : open));
  const pickState = (state: string) => {
    const isListed = restricted.includes(state);
    type(state, 'state', !state);
    setStateRestricted(isListed);
    setOpenSheet(isListed ? 'barred' : undefined);
  };

  const openCamera = async () => {
    const isDenied = await requestSettingsPermission({
      permission: 'CAMERA',
      cameraPermission: true,
      permissionName: 'Camera',
    }).catch(() => true);
    if (!isDenied) setOpenSheet('camera');
  };

  /**
   * Returns true if all fields are valid. Otherwise, it marks the invalid ones and focuses the
   * first.
   */
  const validate = (): boolean => {
    const empty = getEmptyFields(form);
    setInvalidFields({
      ...invalidFields,
      ...Object.fromEntries(empty.map((field) => [field, true])),
    });
    const passwordErrors = getPasswordErrors(passwords, !!user.is_password_availabe);
    const invalid = [...empty, ...[0, 1].filter((index) => passwordErrors[index])];
    invalid
      .map((field) => inputs.current[field])
      .find(Boolean)
      ?.focus();
    return invalid.length === 0;
  };

  const [isSaving, save] = usePending(async () => {
    if (!validate()) return;
    const picture = photo && {
      profile_image: photo.source,
      file_name: photoFile(photo).file_name || 'Profile',
    };
    const goBack = ifFocusedAndUnchanged(navigation.goBack);
    if (!(await actions.updateProfile({ ...toProfileEdit(form), ...picture }))) return;
    setPhoto((now) => (now === photo ? undefined : now));
    void actions.getUserProfile(user.id);
    const { userData: saved } = store.getState().userReducer;
    void refreshChatUser(saved, saved.profile_photo_large);
    goBack();
  });

  const savePassword = async (oldPassword: string, newPassword: string) => {
    const finish = ifFocused(() => {
      if (!hasChanged) {
        navigation.goBack();
        return;
      }
      // Other changes are still unsaved. The reloaded profile shows that the user has a password
      // now.
      setPasswords([]);
      void actions.getProfile();
    });
    if (!user.is_password_availabe) {
      if (await actions.addPassword({ password: newPassword })) setTimeout(finish, 500);
    } else if (
      await actions.changePassword({ old_password: oldPassword, new_password: newPassword })
    ) {
      finish();
    }
  };

  const guard = useUnsavedChangesGuard(hasChanged);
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
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Change photo"
            onPress={() => void openCamera()}
            style={styles.face}
          >
            <Image
              source={
                photo?.uri || user.profile_photo_large || require('../../imagesv2/ui/avatar.svg')
              }
              style={styles.photo}
            />
            <View style={styles.badge}>
              <Icon name={icons.edit} width={18} height={18} fillColor={palette.primary} />
            </View>
          </Pressable>
          <View style={styles.card}>
            <TextView h3 truncate align="center" accessibilityRole="header">
              {user.team_name}
            </TextView>
            <InputBox
              label="Your Full name"
              value={form.name}
              inputRef={(input) => {
                inputs.current.name = input;
              }}
              onChange={(text, _name, isMistake) => type(text, 'name', isMistake)}
              onSubmitEditing={() => inputs.current.email?.focus()}
              showValidationError={invalidFields.name}
              validationError={validationMessage.name.emptyError}
            />
            {!user.email_verified && (
              <InputBox
                type="email"
                label="Your Email"
                value={form.email}
                inputRef={(input) => {
                  inputs.current.email = input;
                }}
                onChange={(text, _name, isMistake) => type(text, 'email', isMistake)}
                showValidationError={invalidFields.email}
                {...validationMessage.email}
              />
            )}
            <InputDropDown
              stateList={stateList}
              defaultValue={form.state}
              label="Select your State"
              onPress={() => setOpenSheet('states')}
            />
            <InputDropDown
              stateList={genders}
              defaultValue={form.gender}
              label="Choose your Gender"
              onPress={() => setOpenSheet('genders')}
            />
            <TextView extraSmall mt={4}>
              Date of Birth (DD-MM-YYYY)
            </TextView>
            <BirthDateFields
              parts={form}
              isErrorShown={(name) => !!invalidFields[name] || (name === 'date' && isInvalidDate)}
              onChange={type}
              inputRef={(input) => {
                inputs.current.date = input;
              }}
            />
            {isTooYoung && <TooYoungAlert />}
            {invalidFields.state && <FormAlert text="Please select your state" />}
            <Button
              primary
              disabled={!canSave}
              loading={isSaving}
              label="SAVE CHANGES"
              onPress={save}
            />
          </View>
          <PasswordCard
            isChange={!!user.is_password_availabe}
            passwords={passwords}
            onChange={setPasswords}
            keepInput={(index, input) => {
              inputs.current[index] = input;
            }}
            onSave={savePassword}
          />
        </KeyboardAware>
      )}

      <StateListSheet
        header="Select States"
        height={480}
        selectedValue={form.state}
        stateList={stateList}
        isOpen={openSheet === 'states'}
        onPick={({ value }) => pickState(value)}
        onClose={closeList}
      />
      <StateListSheet
        header="Select Gender"
        height={192}
        selectedValue={form.gender}
        stateList={genders}
        isOpen={openSheet === 'genders'}
        onPick={({ value }) => type(value, 'gender', false)}
        onClose={closeList}
      />
      {openSheet === 'camera' && (
        <CustomCamera
          defaultValue
          setImage={(image) => {
            setPhoto(image);
            setOpenSheet(undefined);
          }}
          changeStatus={() => setOpenSheet(undefined)}
        />
      )}
      {openSheet === 'barred' && (
        <ScreenModal onBack={() => setOpenSheet(undefined)}>
          <RestrictedStateModal
            buttonLabel="Okay"
            restrictedStates={restricted}
            confirmAction={() => setOpenSheet(undefined)}
          />
        </ScreenModal>
      )}
      <UnsavedAlert guard={guard} />
    </Screen>
  );
}

const photoSize = 100;

const styles = StyleSheet.create({
  face: { alignSelf: 'center', marginVertical: 16 },
  photo: {
    width: photoSize,
    height: photoSize,
    borderRadius: photoSize / 2,
    backgroundColor: palette.lightforeground,
  },
  badge: {
    position: 'absolute',
    top: -4,
    right: -8,
    width: 35,
    height: 35,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: palette.background,
    borderRadius: 18,
    backgroundColor: '#FFF',
  },
  card: { ...card, gap: 12, marginHorizontal: 16, marginBottom: 16, padding: 12 },
});
