import { CameraView } from 'expo-camera';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { PermissionsAndroid } from 'react-native';
import type { CameraPreviewProps } from './types';

/** In ms. A refusal in less time comes from the system: it did not ask the user. */
const PROMPT_MIN_DURATION = 300;

export function CameraPreview({
  ref,
  lens,
  torch,
  // The largest images of phones take seconds to rotate and upload.
  pictureSize = '2560x1920',
  permission,
  onStatus,
  style,
}: CameraPreviewProps) {
  const view = useRef<CameraView>(null);
  const [isAllowed, setAllowed] = useState(false);

  const requestPermission = useEffectEvent(async (): Promise<boolean> => {
    onStatus('pending');
    const response = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.CAMERA, {
      title: permission.title,
      message: permission.message,
      buttonPositive: permission.ok,
      buttonNegative: permission.cancel,
    });
    return response === 'granted';
  });
  const reportRefusal = useEffectEvent((duration: number) =>
    onStatus(duration > PROMPT_MIN_DURATION ? 'refused' : 'unavailable'),
  );

  useEffect(() => {
    let isMounted = true;
    const startTime = performance.now();
    void requestPermission()
      .catch(() => false)
      .then((isGranted) => {
        if (!isMounted) return;
        if (isGranted) setAllowed(true);
        else reportRefusal(performance.now() - startTime);
      });
    return () => {
      isMounted = false;
    };
  }, []);

  useImperativeHandle(ref, () => ({
    async capture({ quality }) {
      const photo = await view.current?.takePictureAsync({ quality, base64: true });
      if (!photo?.base64) throw new Error('The camera took no picture');
      return { uri: photo.uri, base64: photo.base64 };
    },
  }));

  if (!isAllowed) return null;
  return (
    <CameraView
      ref={view}
      style={style}
      facing={lens}
      enableTorch={torch}
      pictureSize={pictureSize}
      mute
      onCameraReady={() => onStatus('ready')}
      onMountError={() => onStatus('unavailable')}
    />
  );
}
