import { device } from '../platform/device';
import { appAPKVersion, appIOSVersion, appPlaystoreVersion, isPlaystoreBuild } from './config';

/** The image or video of the forced-update screen. */
interface UpdateMedia {
  image_url?: string;
  video_url?: string;
  is_video?: boolean;
  video_thumbnail?: string;
}

/** The params of the route "AppUpdate". */
export interface UpdateNotice extends UpdateMedia {
  show_help_desk_query?: boolean;
  redirect_to_web?: boolean;
}

/** A hosted file about the current builds. All fields are optional. */
export interface AppVersionFile {
  app?: {
    android?: UpdateNotice & { current_version?: string };
    ios?: UpdateNotice & { current_version?: string };
  };
  playstore?: UpdateMedia & { current_version_number?: number };
  serverMaintenance?: boolean;
  breakMaintenance?: boolean;
  /** Enables session recording. */
  user_experior_enabled?: boolean;
  new_cricket_squad_selection_criteria?: boolean;
}

export interface Build {
  os: 'android' | 'ios';
  fromStore: boolean;
}

const thisBuild: Build = { os: device.os, fromStore: isPlaystoreBuild };

/**
 * For builds that are not from a store. On Android, the version must be equal, so a missing version
 * means "outdated". On iOS, versions are compared as strings, not as numbers.
 */
export function isOutdatedDownload({ app }: AppVersionFile, os = thisBuild.os): boolean {
  return os === 'ios'
    ? (app?.ios?.current_version ?? '') > appIOSVersion
    : app?.android?.current_version !== appAPKVersion;
}

/** True if the user must install a new build before using the app. */
export function isOutdated(file: AppVersionFile, { os, fromStore }: Build = thisBuild): boolean {
  return fromStore
    ? Number(file.playstore?.current_version_number) > appPlaystoreVersion
    : isOutdatedDownload(file, os);
}

export function updateNotice(
  { app, playstore }: AppVersionFile,
  { os, fromStore }: Build = thisBuild,
): UpdateNotice {
  const entry = app?.[os];
  const media = fromStore ? playstore : entry;
  return {
    image_url: media?.image_url,
    video_url: media?.video_url,
    is_video: media?.is_video,
    video_thumbnail: media?.video_thumbnail,
    show_help_desk_query: entry?.show_help_desk_query,
    redirect_to_web: entry?.redirect_to_web,
  };
}
