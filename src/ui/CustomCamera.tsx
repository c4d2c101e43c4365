import { Modal, View } from 'react-native';

import { Button } from './Button';
import { palette } from './palette';
import { TextView } from './TextView';

export interface PickedImage {
  /** A data address. */
  source: string;
  uri: string;
  fileName?: string;
}

interface CustomCameraProps {
  /** Gets the picture, and closes the camera. */
  setImage: (image: PickedImage) => void;
  /** Called with 1 when the camera is left without a picture. */
  changeStatus: (status: 1) => void;
  /** Starts with the front lens. */
  defaultValue?: boolean;
}

export function CustomCamera({ changeStatus }: CustomCameraProps) {
  return (
    <Modal transparent onRequestClose={() => changeStatus(1)}>
      <View style={{ flex: 1, justifyContent: 'center', backgroundColor: palette.background }}>
        <Button hyperlink onPress={() => changeStatus(1)}>
          <TextView btnLight>Back</TextView>
        </Button>
      </View>
    </Modal>
  );
}
