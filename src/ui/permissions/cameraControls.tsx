import { formPictures } from '../../imagesv2/ui/formPictures';
import { IconButton } from '../IconButton';
import { SvgDrawing } from '../SvgDrawing';

export const cameraPermission = {
  title: 'Permission to use camera',
  message: 'We need your permission to use your camera',
  ok: 'Ok',
  cancel: 'Cancel',
};

interface TorchButtonProps {
  isOn: boolean;
  onChange: (isOn: boolean) => void;
  width: number;
}

export const TorchButton = ({ isOn, onChange, width }: TorchButtonProps) => (
  <IconButton
    width={width}
    height={60}
    accessibilityLabel={isOn ? 'Switch torch off' : 'Switch torch on'}
    onPress={() => onChange(!isOn)}
  >
    <SvgDrawing
      svg={isOn ? formPictures.flash_on : formPictures.flash_off}
      width={40}
      height={35}
    />
  </IconButton>
);

export const ShutterButton = (props: { disabled?: boolean; onPress: () => void }) => (
  <IconButton width={60} height={60} accessibilityLabel="Take photo" {...props}>
    <SvgDrawing svg={formPictures.camera_click} width={60} height={60} />
  </IconButton>
);
