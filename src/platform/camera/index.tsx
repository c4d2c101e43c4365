import { CameraView } from 'expo-camera';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { PermissionsAndroid } from 'react-native';
import type { CameraPreviewProps } from './types';

/** Phones that no longer ask the user have answered by then, in milliseconds. */
const NO_QUESTION = 300;

export function CameraPreview({
  ref,
  lens,
  torch,
  permission,
  onStatus,
  style,
}: CameraPreviewProps) {
  const view = useRef<CameraView>(null);
  const [isAllowed, setAllowed] = useState(false);

  const ask = useEffectEvent(async (): Promise<boolean> => {
    onStatus('pending');
    const response = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.CAMERA, {
      title: permission.title,
      message: permission.message,
      buttonPositive: permission.ok,
      buttonNegative: permission.cancel,
    });
    return response === 'granted';
  });
  const refuse = useEffectEvent((after: number) =>
    onStatus(after > NO_QUESTION ? 'refused' : 'unavailable'),
  );

  useEffect(() => {
    let isShown = true;
    const askedAt = performance.now();
    void ask()
      .catch(() => false)
      .then((isGranted) => {
        if (!isShown) return;
        if (isGranted) setAllowed(true);
        else refuse(performance.now() - askedAt);
      });
    return () => {
      isShown = false;
    };
  }, []);

  useImperativeHandle(ref, () => ({
    async capture({ quality }) {
      const shot = await view.current?.takePictureAsync({ quality, base64: true });
      if (!shot?.base64) throw new Error('The camera took no picture');
      return { uri: shot.uri, base64: shot.base64 };
    },
  }));

  if (!isAllowed) return null;
  return (
    <CameraView
      ref={view}
      style={style}
      facing={lens}
      enableTorch={torch}
      // The largest that a phone can take are turned upright and sent for seconds. It chooses what comes near.
      pictureSize="2560x1920"
      mute
      onCameraReady={() => onStatus('ready')}
      onMountError={() => onStatus('unavailable')}
    />
  );
}
