import { CameraView } from 'expo-camera';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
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
  const latest = useRef({ permission, onStatus });
  useEffect(() => {
    latest.current = { permission, onStatus };
  });

  useEffect(() => {
    let isShown = true;
    latest.current.onStatus('pending');
    const { title, message, ok, cancel } = latest.current.permission;
    void PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.CAMERA, {
      title,
      message,
      buttonPositive: ok,
      buttonNegative: cancel,
    })
      .catch(() => 'denied')
      .then((answer) => {
        if (!isShown) return;
        if (answer === 'granted') setAllowed(true);
        else latest.current.onStatus('refused');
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
      mute
      onCameraReady={() => onStatus('ready')}
      onMountError={() => onStatus('refused')}
    />
  );
}
