/*
 * Takes a photo of a card inside a drawn frame, or picks one from the gallery, and hands it to the
 * caller. Both ways end in `accept`, which reports pictures that are too big and passes on the
 * others. The camera is mounted only while its screen is focused, so its state starts anew on each
 * return. The camera's status decides whether the controls are shown, and the measured size of the
 * preview decides where the frame is drawn.
 */
import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import type { Id } from '../../../core/records/id';
import { formPictures } from '../../../imagesv2/ui/formPictures';
import { CameraPreview } from '../../../platform/camera';
import type { CameraHandle, CameraStatus } from '../../../platform/camera/types';
import { gallery } from '../../../platform/gallery';
import type { CropOptions, PickedPicture } from '../../../platform/gallery/types';
import { useIsFocused } from '../../../shell/NavigationService';
import { Button } from '../../../ui/Button';
import { usePending } from '../../../ui/hooks/usePending';
import { IconButton } from '../../../ui/IconButton';
import { Loader } from '../../../ui/Loader';
import {
  cameraPermission,
  ShutterButton,
  TorchButton,
} from '../../../ui/permissions/cameraControls';
import { explainMissingCamera } from '../../../ui/permissions/explainMissingCamera';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { acceptPhoto, deletePhotoFile, type CardPhoto } from './acceptPhoto';
import { openGallery } from './openGallery';
import { askForGallery } from './permissions';

/** In pixels. Photos of cards are cropped to this size. */
export const cardSize = { width: 680, height: 400 };

interface CardCameraProps {
  /**
   * Used only for the analytics events.
   */
  userId?: Id;
  actions: Actions;
  /** For the screen where the user crops the photo. */
  crop: CropOptions;
  /** The frame for the card. `width` is a share of the preview's width. */
  frame: { color: string; width: number };
  /** Shown below the frame. */
  hint: ReactNode;
  /** Analytics events for taking a photo and for picking one. */
  events: { shot: string; pick: string };
  /** Opens the gallery with an icon beside the shutter, instead of the text "UPLOAD" above it. */
  hasGalleryIcon?: boolean;
  /** Opens the gallery without requesting the permission first. */
  skipsPermissionPrompt?: boolean;
  onPhoto: (photo: CardPhoto) => void;
  /**
   * Also called if the camera is unavailable, not only after a refusal.
   */
  onRefused: () => void;
}

const FRAME_HEIGHT = 254;
/** Enough for the longest hint and the buttons. */
const MIN_HEIGHT_BELOW = 216;

/** Takes a photo of a card, or picks one. Stays open if the user cancels cropping. */
export const CardCamera = (props: CardCameraProps) =>
  // Starts again when the user returns: Android never finishes an interrupted photo.
  useIsFocused() && <OpenCamera {...props} />;

function OpenCamera(props: CardCameraProps) {
  const { userId, actions, crop, frame, events, hasGalleryIcon, onPhoto, onRefused } = props;
  // React clears this ref on unmount, which is how `takePhoto` notices that the user has left.
  const camera = useRef<CameraHandle>(null);
  const [isReady, setReady] = useState(false);
  const [isTorchOn, setTorchOn] = useState(false);
  // Zero until the first layout. The frame is computed from it anyway, so `getFramePath` must cope
  // with a width of 0.
  const [size, setSize] = useState({ width: 0, height: 0 });

  // Any status but 'ready' hides the frame and the buttons, so no photo can be started then. An
  // unavailable camera closes the view and is explained as well.
  const handleStatus = (status: CameraStatus) => {
    setReady(status === 'ready');
    if (status === 'refused' || status === 'unavailable') onRefused();
    if (status === 'unavailable') void explainMissingCamera();
  };
  // A null picture or an empty result does nothing, which keeps the camera open after the user
  // cancels. 'large' stands for a file over the limit and shows an error instead.
  const accept = async (picture: PickedPicture | null) => {
    const photo = await acceptPhoto(picture);
    if (photo === 'large') {
      const title = 'Image size is too big.';
      actions.errorMessage(
        { title, description: 'Please upload image which is less than 5mb.' },
        'Error',
      );
    } else if (photo) {
      onPhoto(photo);
    }
  };
  // `isBusy` disables the shutter until the photo has been taken, cropped and accepted.
  const [isBusy, takePhoto] = usePending(async () => {
    callAllEvents(events.shot, userId);
    // A failed capture becomes null. It is reported below, but only if the camera is still
    // mounted.
    const shot = await camera.current?.capture({ quality: 0.5 }).catch(() => null);
    if (!camera.current) {
      // The user has left the camera.
      if (shot) void deletePhotoFile(shot.uri);
      return;
    }
    if (!shot) {
      const description = 'Try again. Your phone may be out of storage.';
      actions.errorMessage({ title: 'Photo not taken', description }, 'Error');
      return;
    }
    // The torch would otherwise keep shining behind the cropping screen.
    setTorchOn(false);
    // If cropping fails, the whole photo is used.
    await accept(await gallery.crop(shot.uri, crop).catch(() => shot));
    // Must come after the awaited `accept`: if cropping failed, `accept` works on this very file.
    void deletePhotoFile(shot.uri);
  });
  const [, pickPhoto] = usePending(async () => {
    // Without the permission, nothing is logged and the camera stays as it is.
    if (!props.skipsPermissionPrompt && !(await askForGallery())) return;
    callAllEvents(events.pick, userId);
    setTorchOn(false);
    await accept(await openGallery(actions, crop));
  });

  const frameWidth = Math.round(size.width * frame.width);
  const left = (size.width - frameWidth) / 2;
  const spareHeight = size.height - FRAME_HEIGHT;
  // Puts 30% of the spare height above the frame, less if the hint and buttons need the room, but
  // at least 16. With a height of 700, 446 is spare, and min(134, 230) gives 134. With 500,
  // min(74, 30) gives 30. With 400, min(44, -70) is negative, so 16 is used.
  const top = Math.max(16, Math.min(Math.round(spareHeight * 0.3), spareHeight - MIN_HEIGHT_BELOW));
  return (
    <View style={styles.full} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      <CameraPreview
        ref={camera}
        lens="back"
        torch={isTorchOn}
        permission={cameraPermission}
        onStatus={handleStatus}
        style={StyleSheet.absoluteFill}
      />
      {!isReady && <Loader description="Loading Camera" />}
      {isReady && (
        <>
          <View style={styles.mask}>
            <Svg width={size.width} height={size.height}>
              <Path
                d={`M0 0h${size.width}v${size.height}H0z${getFramePath(left, top, frameWidth)}`}
                fillRule="evenodd"
                fill="#000"
                fillOpacity={0.4}
              />
              <Path
                d={getFramePath(left, top, frameWidth)}
                stroke={frame.color}
                strokeWidth={4}
                fill="none"
              />
            </Svg>
          </View>
          <View style={[styles.hint, { top: top + FRAME_HEIGHT + 16 }]}>{props.hint}</View>
          <View style={styles.controls}>
            {!hasGalleryIcon && (
              <View style={styles.words}>
                <TextView smallBold style={textShadow}>
                  {' TAKE PHOTO '}
                </TextView>
                <Button hyperlink style={styles.upload} onPress={pickPhoto}>
                  <TextView smallBold style={textShadow}>
                    {' UPLOAD '}
                  </TextView>
                </Button>
              </View>
            )}
            <View style={styles.row}>
              <TorchButton isOn={isTorchOn} onChange={setTorchOn} width={60} />
              <ShutterButton disabled={isBusy} onPress={takePhoto} />
              {hasGalleryIcon ? (
                <IconButton
                  width={60}
                  height={60}
                  accessibilityLabel="Choose from your photos"
                  onPress={pickPhoto}
                >
                  <SvgDrawing svg={formPictures.gallary} width={40} height={40} />
                </IconButton>
              ) : (
                <View style={styles.gap} />
              )}
            </View>
          </View>
        </>
      )}
    </View>
  );
}

/**
 * Radius of the frame's corners.
 */
const RADIUS = 12;

/**
 * Draws a closed rectangle with round corners, clockwise from the end of its top left corner. It
 * is used twice: as the outline, and as the hole in the dark mask, where the even-odd rule leaves
 * the inner shape unfilled. For left 7, top 134 and width 346, it starts at 19, 134 and goes 322
 * across and 230 down.
 */
function getFramePath(left: number, top: number, width: number): string {
  // A quarter circle, relative to the current point. `x` and `y` are 1 or -1 and give the
  // direction of its end: `corner(1, 1)` ends 12 to the right and 12 down.
  const corner = (x: number, y: number) => `a${RADIUS} ${RADIUS} 0 0 1 ${x * RADIUS} ${y * RADIUS}`;
  // The straight parts between the corners. Clamped, because before the first layout the width is
  // 0 and would give -24.
  const [across, down] = [Math.max(0, width - 2 * RADIUS), FRAME_HEIGHT - 2 * RADIUS];
  return `M${left + RADIUS} ${top}h${across}${corner(1, 1)}v${down}${corner(-1, 1)}h${-across}${corner(-1, -1)}v${-down}${corner(1, -1)}z`;
}

/** Keeps white text readable on a bright preview. */
export const textShadow = {
  textShadowColor: 'rgba(0, 0, 0, 0.8)',
  textShadowRadius: 4,
  textShadowOffset: { width: 0, height: 1 },
};

/**
 * The mask lets touches through to what lies below. `gap` is as wide as the torch button, which
 * keeps the shutter in the middle when there is no gallery icon.
 */
const styles = StyleSheet.create({
  full: { flex: 1, overflow: 'hidden', backgroundColor: '#000' },
  mask: { position: 'absolute', pointerEvents: 'none' },
  hint: { position: 'absolute', left: 24, right: 24, alignItems: 'center', gap: 8 },
  controls: { marginTop: 'auto', paddingBottom: 16 },
  words: { height: 44, alignItems: 'center', justifyContent: 'center' },
  upload: { position: 'absolute', right: '10%' },
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 24 },
  gap: { width: 60 },
});
