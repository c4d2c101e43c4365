import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ProfileFields } from '../../api/profile';
import { callAllEvents } from '../../core/analytics';
import type { AuthScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { UserPhoto } from '../../ui/game/UserPhoto';
import { useIfFocused } from '../../ui/hooks/useIfFocused';
import { useTimedFlag } from '../../ui/hooks/useTimedFlag';
import { Icon } from '../../ui/Icon';
import { IconButton } from '../../ui/IconButton';
import type { PickedImage } from '../../ui/permissions/CustomCamera';
import { CustomCamera } from '../../ui/permissions/CustomCamera';
import { badgeIcons } from '../../ui/theme/icons';
import { palette } from '../../ui/theme/palette';
import { getAvatarFields, getPhotoFields, getRandomAvatar } from './profile/profilePhoto';
import { leaveSignUp } from './step/leaveSignUp';
import { SignInStep } from './step/SignInStep';

/** Submits a photo, or the random avatar that is shown. */
export function UploadProfile({ actions, navigation, userReducer }: AuthScreenProps) {
  const [profilePhoto] = useState(getRandomAvatar);
  const [cameraOpen, setCameraOpen] = useState(false);
  const loading = useTimedFlag(2000);
  // If the user has opened the camera in the meantime, they are about to upload another picture.
  const [ifFocused] = useIfFocused(cameraOpen);

  const upload = (event: string, fields: ProfileFields) => {
    callAllEvents(event);
    loading.begin();
    const openNextStep = ifFocused(
      () => navigation.navigate('CreatePassword', { transition: 'bottomTransition' }),
      false,
    );
    void actions.addProfileFields(fields, ({ data }) => {
      if (data.profile_photo_small) openNextStep();
    });
  };
  const takePhoto = (photo: PickedImage) => {
    setCameraOpen(false);
    upload('upload_picture', getPhotoFields(photo));
  };

  return (
    <>
      <SignInStep
        color={palette.darkred}
        top={
          <View style={styles.disc}>
            <UserPhoto src={profilePhoto} style={styles.photo} />
            <IconButton
              width={50}
              height={50}
              bgColor="#FFF"
              accessibilityLabel="Take a photo"
              onPress={() => setCameraOpen(true)}
              style={styles.camera}
            >
              <Icon
                name={badgeIcons.camera}
                width={24}
                height={24}
                fillColor={palette.buttonGreen}
              />
            </IconButton>
          </View>
        }
        title={`${['Hey', userReducer.userData.team_name].filter(Boolean).join(' ')}, reveal your face to the world.`}
        subtitle="Pick that best one in your gallery, or not!"
        onLogout={() => leaveSignUp(navigation, actions)}
        disablesBackButton
        action={
          <Button
            tertiary
            label="NEXT"
            loading={loading.isOn}
            onPress={() => upload('profile_picture_next', getAvatarFields(profilePhoto))}
          />
        }
      />
      {cameraOpen && (
        <CustomCamera defaultValue setImage={takePhoto} changeStatus={() => setCameraOpen(false)} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  disc: { width: 120, height: 120, marginBottom: 8, borderRadius: 60, backgroundColor: '#FFF' },
  photo: { width: 120, height: 120, borderRadius: 60 },
  camera: { position: 'absolute', right: -12, bottom: -8, borderRadius: 25 },
});
