import { actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import type { UserData } from '../../../core/records/user';
import type { Navigation } from '../../../shell/NavigationService';
import { usePending } from '../../../ui/hooks/usePending';
import { acceptPhoto } from '../photo/acceptPhoto';
import { cardSize } from '../photo/CardCamera';
import { openGallery } from '../photo/openGallery';
import { askForCamera, askForGallery } from '../photo/permissions';
import { BluePanel } from './BluePanel';

interface AadhaarUploadChooserProps {
  userData: UserData;
  navigation: Pick<Navigation, 'push'>;
  onClose: () => void;
}

export function AadhaarUploadChooser(props: AadhaarUploadChooserProps) {
  const { userData, navigation, onClose } = props;

  const [, upload] = usePending(async () => {
    if (!(await askForGallery())) return;
    callAllEvents('Kyc_pan_imagepick', userData.id);
    onClose();
    const images = await acceptPhoto(
      await openGallery(actions, { title: 'AADHAR', size: cardSize }),
    );
    if (images === 'large') {
      const description = 'Please upload image which is less than 5mb.';
      actions.errorMessage({ title: 'Image Sie Big', description }, 'Error');
    } else if (images) {
      navigation.push('KycAadharCamera', { images });
    }
  });
  const [, openCamera] = usePending(async () => {
    if (!(await askForCamera())) return;
    onClose();
    navigation.push('KycAadharCamera');
  });

  return (
    <BluePanel
      title="Choose a way to upload Aadhaar"
      choices={[
        { label: 'Upload Image', onPress: upload },
        { label: 'Open Camera', onPress: openCamera },
      ]}
    />
  );
}
