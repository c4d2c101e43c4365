import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/**
 * `pending` while the user is asked for the camera or it starts; `refused` when he has just said no;
 * `unavailable` when he was not even asked, or something else keeps it.
 */
export type CameraStatus = 'pending' | 'refused' | 'unavailable' | 'ready';

export interface Photo {
  uri: string;
  /** JPEG, without a data address's prefix. */
  base64: string;
}

export interface CameraHandle {
  /** Upright JPEG; `quality` from 0 to 1. */
  capture: (options: { quality: number }) => Promise<Photo>;
}

export interface CameraPreviewProps {
  ref?: Ref<CameraHandle>;
  lens: 'front' | 'back';
  /** Continuous light. */
  torch: boolean;
  /** Said where the system lets the app explain why it asks for the camera. */
  permission: { title: string; message: string; ok: string; cancel: string };
  onStatus: (status: CameraStatus) => void;
  style?: StyleProp<ViewStyle>;
}
