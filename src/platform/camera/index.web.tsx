import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { CameraPreviewProps, CameraStatus, Photo } from './types';

export function CameraPreview({ ref, lens, torch, onStatus, style }: CameraPreviewProps) {
  const video = useRef<HTMLVideoElement>(null);
  const notifyStatus = useEffectEvent((status: CameraStatus) => onStatus(status));

  useEffect(() => {
    let isMounted = true;
    let stream: MediaStream | undefined;
    const stop = () => stream?.getTracks().forEach((track) => track.stop());

    notifyStatus('pending');
    const startStream = async () => {
      stream = await openCamera(lens);
      if (!isMounted || !video.current) return stop();
      video.current.srcObject = stream;
      await video.current.play();
      if (isMounted) notifyStatus('ready');
    };
    startStream().catch(() => isMounted && notifyStatus('unavailable'));
    return () => {
      isMounted = false;
      stop();
    };
  }, [lens]);

  useEffect(() => {
    const stream = video.current?.srcObject;
    if (stream instanceof MediaStream) void setTorch(stream, torch);
  }, [torch]);

  useImperativeHandle(ref, () => ({
    capture: async ({ quality }) => takePhoto(video.current, quality),
  }));

  return (
    <View style={style}>
      <video
        ref={video}
        muted
        playsInline
        style={{
          position: 'absolute',
          width: '100%',
          height: '100%',
          objectFit: 'cover',
          // Mirrored, as users expect from a front camera.
          transform: lens === 'front' ? 'scaleX(-1)' : undefined,
        }}
      />
    </View>
  );
}

const openCamera = (lens: 'front' | 'back') =>
  navigator.mediaDevices.getUserMedia({
    video: { facingMode: lens === 'front' ? 'user' : 'environment' },
    audio: false,
  });

/** Most cameras don't support this in browsers. Their light stays off. */
async function setTorch(stream: MediaStream, torch: boolean): Promise<void> {
  const [track] = stream.getVideoTracks();
  await track
    ?.applyConstraints({ advanced: [{ torch } as MediaTrackConstraintSet] })
    .catch(() => {});
}

function takePhoto(video: HTMLVideoElement | null, quality: number): Photo {
  if (!video?.videoWidth) throw new Error('The camera took no picture');
  const canvas = document.createElement('canvas');
  canvas.width = video.videoWidth;
  canvas.height = video.videoHeight;
  canvas.getContext('2d')?.drawImage(video, 0, 0);
  const uri = canvas.toDataURL('image/jpeg', quality);
  return { uri, base64: uri.slice(uri.indexOf(',') + 1) };
}
