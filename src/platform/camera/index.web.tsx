import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { CameraPreviewProps, CameraStatus, Shot } from './types';

export function CameraPreview({ ref, lens, torch, onStatus, style }: CameraPreviewProps) {
  const video = useRef<HTMLVideoElement>(null);
  const tell = useEffectEvent((status: CameraStatus) => onStatus(status));

  useEffect(() => {
    let isShown = true;
    let stream: MediaStream | undefined;
    const stop = () => stream?.getTracks().forEach((track) => track.stop());

    tell('pending');
    const open = async () => {
      stream = await openCamera(lens);
      if (!isShown || !video.current) return stop();
      video.current.srcObject = stream;
      await video.current.play();
      if (isShown) tell('ready');
    };
    open().catch(() => isShown && tell('unavailable'));
    return () => {
      isShown = false;
      stop();
    };
  }, [lens]);

  useEffect(() => {
    const stream = video.current?.srcObject;
    if (stream instanceof MediaStream) void light(stream, torch);
  }, [torch]);

  useImperativeHandle(ref, () => ({
    capture: async ({ quality }) => takeShot(video.current, quality),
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
          // People know their own face from the mirror.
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

/** Few cameras have a light that a page may switch; the others stay dark. */
async function light(stream: MediaStream, torch: boolean): Promise<void> {
  const [track] = stream.getVideoTracks();
  await track
    ?.applyConstraints({ advanced: [{ torch } as MediaTrackConstraintSet] })
    .catch(() => {});
}

function takeShot(video: HTMLVideoElement | null, quality: number): Shot {
  if (!video?.videoWidth) throw new Error('The camera took no picture');
  const canvas = document.createElement('canvas');
  canvas.width = video.videoWidth;
  canvas.height = video.videoHeight;
  canvas.getContext('2d')?.drawImage(video, 0, 0);
  const uri = canvas.toDataURL('image/jpeg', quality);
  return { uri, base64: uri.slice(uri.indexOf(',') + 1) };
}
