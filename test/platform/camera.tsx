import { useEffect, useImperativeHandle } from 'react';
import { View } from 'react-native';
import type {
  CameraHandle,
  CameraPreviewProps,
  CameraStatus,
} from '../../src/platform/camera/types';

/** The status and the photo of the next camera. */
export const camera = {
  status: 'ready' as CameraStatus,
  capture: jest.fn<ReturnType<CameraHandle['capture']>, Parameters<CameraHandle['capture']>>(
    async () => ({ uri: 'file:///shot.jpg', base64: 'c2hvdA==' }),
  ),
};

export function CameraPreview({ ref, lens, torch, onStatus, style }: CameraPreviewProps) {
  useImperativeHandle(ref, () => ({ capture: camera.capture }));
  useEffect(() => onStatus(camera.status), [onStatus]);
  return (
    <View
      testID="camera"
      accessibilityLabel={`${lens} camera${torch ? ', torch on' : ''}`}
      style={style}
    />
  );
}
