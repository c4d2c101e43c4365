import { Video } from '../platform/video';
import type { VideoProps } from '../platform/video/types';
import { useIsFocused } from '../shell/NavigationService';

/** Plays a video, and pauses it while another screen covers this one. */
export const ScreenVideo = (props: Omit<VideoProps, 'paused'>) => (
  <Video {...props} paused={!useIsFocused()} />
);
