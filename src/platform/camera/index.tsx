import { CameraView } from 'expo-camera';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { PermissionsAndroid } from 'react-native';
import type { CameraPreviewProps } from './types';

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
    const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.CAMERA, {
      title: permission.title,
      message: permission.message,
      buttonPositive: permission.ok,
      buttonNegative: permission.cancel,
    });
    return answer === 'granted';
  });
  const refuse = useEffectEvent(() => onStatus('refused'));

  useEffect(() => {
    let isShown = true;
    void ask()
      .catch(() => false)
      .then((isGranted) => {
        if (!isShown) return;
        if (isGranted) setAllowed(true);
        else refuse();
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
      onMountError={() => onStatus('refused')}
    />
  );
}
