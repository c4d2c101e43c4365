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
import { type Passwords, passwordFaults } from './edit/passwords';
import {
  editOf,
  emptyFields,
  formOf,
  genders,
  hasNoSuchDay,
  isChanged,
  type ProfileField,
} from './edit/profileForm';

type Mistakes = Partial<Record<ProfileField, boolean>>;

/** Changes what the user has told about themselves, and the password. */
export function EditProfile(props: ProfileScreenProps) {
  const { navigation, actions, userReducer, commonReducer } = props;
  const { userData: user, restrictedStates } = userReducer;
  const { restricted_states: barred } = restrictedStates;
  const [edits, setEdits] = useState<Partial<ReturnType<typeof formOf>>>({});
  const [mistakes, setMistakes] = useState<Mistakes>({});
  const [photo, setPhoto] = useState<PickedImage>();
  const [passwords, setPasswords] = useState<Passwords>([]);
  const [isBarred, setBarred] = useState(false);
  const [cover, setCover] = useState<'states' | 'genders' | 'camera' | 'barred'>();
  const now = useServerNow();
  const inputs = useRef<Partial<Record<ProfileField | number, TextInput | null>>>({});
  const [ifFocused] = useIfFocused();
  // What is typed while the server answers is not saved yet.
  const [ifFocusedAndUnchanged] = useIfFocused(edits);

  const load = useEffectEvent(() => {
    void actions.getUserProfile(user.id);
    void actions.getProfile();
  });
  useEffect(() => load(), []);

  // What nobody has touched follows the profile, which may be newer than the one on this phone.
  const stored = formOf(user);
  const form = { ...stored, ...edits };
  const hasChanged = isChanged(form, stored) || !!photo;
  const isTooYoung = isUnderAge(form, now);
  const isNoDay = hasNoSuchDay(form);
  const isRefused = (['name', 'email', 'date', 'month', 'year'] as const).some(
    (field) => mistakes[field],
  );
  const canSave = hasChanged && !isTooYoung && !isBarred && !isRefused && !isNoDay;

  const type = (text: string, field: ProfileField, isMistake: boolean) => {
    setEdits({ ...edits, [field]: text });
    setMistakes({ ...mistakes, [field]: isMistake });
  };
  const closeList = () =>
    setCover((open) => (open === 'states' || open === 'genders' ? undefined : open));
  const pickState = (state: string) => {
    const isListed = barred.includes(state);
    type(state, 'state', !state);
    setBarred(isListed);
    setCover(isListed ? 'barred' : undefined);
  };

  const openCamera = async () => {
    const isForbidden = await requestSettingsPermission({
      permission: 'CAMERA',
      cameraPermission: true,
      permissionName: 'Camera',
    }).catch(() => true);
    if (!isForbidden) setCover('camera');
  };

  /** Answers whether all is there. What is not says so, and the first of it comes into sight. */
  const isWhole = (): boolean => {
    const empty = emptyFields(form);
    setMistakes({ ...mistakes, ...Object.fromEntries(empty.map((field) => [field, true])) });
    const faults = passwordFaults(passwords, !!user.is_password_availabe);
    const wrong = [...empty, ...[0, 1].filter((place) => faults[place])];
    wrong
      .map((field) => inputs.current[field])
      .find(Boolean)
      ?.focus();
    return wrong.length === 0;
  };

  const [isSaving, save] = usePending(async () => {
    if (!isWhole()) return;
    const picture = photo && {
      profile_image: photo.source,
      file_name: photoFile(photo).file_name || 'Profile',
    };
    const goBack = ifFocusedAndUnchanged(navigation.goBack);
    if (!(await actions.updateProfile({ ...editOf(form), ...picture }))) return;
    setPhoto((now) => (now === photo ? undefined : now));
    void actions.getUserProfile(user.id);
    const { userData: saved } = store.getState().userReducer;
    void refreshChatUser(saved, saved.profile_photo_large);
    goBack();
  });

  const savePassword = async (first: string, second: string) => {
    const finish = ifFocused(() => {
      if (!hasChanged) {
        navigation.goBack();
        return;
      }
      // What else was changed is still to be saved. The next password is a change of this one.
      setPasswords([]);
      void actions.getProfile();
    });
    if (!user.is_password_availabe) {
      if (await actions.addPassword({ password: second })) setTimeout(finish, 500);
    } else if (await actions.changePassword({ old_password: first, new_password: second })) {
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
              showValidationError={mistakes.name}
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
                showValidationError={mistakes.email}
                {...validationMessage.email}
              />
            )}
            <InputDropDown
              stateList={stateList}
              defaultValue={form.state}
              label="Select your State"
              onPress={() => setCover('states')}
            />
            <InputDropDown
              stateList={genders}
              defaultValue={form.gender}
              label="Choose your Gender"
              onPress={() => setCover('genders')}
            />
            <TextView extraSmall mt={4}>
              Date of Birth (DD-MM-YYYY)
            </TextView>
            <BirthDateFields
              parts={form}
              isErrorShown={(name) => !!mistakes[name] || (name === 'date' && isNoDay)}
              onChange={type}
              inputRef={(input) => {
                inputs.current.date = input;
              }}
            />
            {isTooYoung && <TooYoungAlert />}
            {mistakes.state && <FormAlert text="Please select your state" />}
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
            keepInput={(place, input) => {
              inputs.current[place] = input;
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
        isOpen={cover === 'states'}
        onPick={({ value }) => pickState(value)}
        onClose={closeList}
      />
      <StateListSheet
        header="Select Gender"
        height={192}
        selectedValue={form.gender}
        stateList={genders}
        isOpen={cover === 'genders'}
        onPick={({ value }) => type(value, 'gender', false)}
        onClose={closeList}
      />
      {cover === 'camera' && (
        <CustomCamera
          defaultValue
          setImage={(image) => {
            setPhoto(image);
            setCover(undefined);
          }}
          changeStatus={() => setCover(undefined)}
        />
      )}
      {cover === 'barred' && (
        <ScreenModal onBack={() => setCover(undefined)}>
          <RestrictedStateModal
            buttonLabel="Okay"
            restrictedStates={barred}
            confirmAction={() => setCover(undefined)}
          />
        </ScreenModal>
      )}
      <UnsavedAlert guard={guard} />
    </Screen>
  );
}

const photoSide = 100;

const styles = StyleSheet.create({
  face: { alignSelf: 'center', marginVertical: 16 },
  photo: {
    width: photoSide,
    height: photoSide,
    borderRadius: photoSide / 2,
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
