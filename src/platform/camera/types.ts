import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/**
 * - `pending`: the user is asked for permission, or the camera starts.
 * - `refused`: the user has just refused the permission.
 * - `unavailable`: the system refuses without asking the user, or the camera has failed.
 */
export type CameraStatus = 'pending' | 'refused' | 'unavailable' | 'ready';

export interface Photo {
  uri: string;
  /** JPEG, without the prefix of a data URI. */
  base64: string;
}

export interface CameraHandle {
  /** Returns an upright JPEG. `quality` is from 0 to 1. */
  capture: (options: { quality: number }) => Promise<Photo>;
}

export interface CameraPreviewProps {
  ref?: Ref<CameraHandle>;
  lens: 'front' | 'back';
  torch: boolean;
  /** In pixels. Phones without this size use the next smaller one. The default suits cards. */
  pictureSize?: string;
  /** Texts of the dialog that explains why the app needs the camera. */
  permission: { title: string; message: string; ok: string; cancel: string };
  onStatus: (status: CameraStatus) => void;
  style?: StyleProp<ViewStyle>;
}
