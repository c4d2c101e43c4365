import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { UserPhoto } from '../../../ui/game/UserPhoto';
import { Icon } from '../../../ui/Icon';
import { CustomCamera, type PickedImage } from '../../../ui/permissions/CustomCamera';
import { requestSettingsPermission } from '../../../ui/permissions/requestSettingsPermission';
import { icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';

interface ProfilePhotoProps {
  uri?: string | null;
  onChange: (photo: PickedImage) => void;
}

/** The user's photo. A tap replaces it. */
export function ProfilePhoto({ uri, onChange }: ProfilePhotoProps) {
  const [isCameraOpen, setCameraOpen] = useState(false);
  const openCamera = async () => {
    const isDenied = await requestSettingsPermission({
      permission: 'CAMERA',
      cameraPermission: true,
      permissionName: 'Camera',
    }).catch(() => true);
    if (!isDenied) setCameraOpen(true);
  };
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Change photo"
        onPress={() => void openCamera()}
        style={styles.face}
      >
        <UserPhoto src={uri} style={styles.photo} />
        <View style={styles.badge}>
          <Icon name={icons.edit} width={18} height={18} fillColor={palette.primary} />
        </View>
      </Pressable>
      {isCameraOpen && (
        <CustomCamera
          defaultValue
          setImage={(image) => {
            onChange(image);
            setCameraOpen(false);
          }}
          changeStatus={() => setCameraOpen(false)}
        />
      )}
    </>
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
});
