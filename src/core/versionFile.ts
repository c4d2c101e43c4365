import { device } from '../platform/device';
import { appAPKVersion, appIOSVersion, appPlaystoreVersion, isPlaystoreBuild } from './config';

/** What the forced-update screen shows. */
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

/** What the operator says about the builds that are in use. Every field may be missing. */
export interface AppVersionFile {
  app?: {
    android?: UpdateNotice & { current_version?: string };
    ios?: UpdateNotice & { current_version?: string };
  };
  playstore?: UpdateMedia & { current_version_number?: number };
  serverMaintenance?: boolean;
  breakMaintenance?: boolean;
  /** Sessions are recorded. */
  user_experior_enabled?: boolean;
  new_cricket_squad_selection_criteria?: boolean;
}

export interface Build {
  os: 'android' | 'ios';
  fromStore: boolean;
}

const thisBuild: Build = { os: device.os, fromStore: isPlaystoreBuild };

/**
 * Whether a build that the user downloaded himself is not the one in use. On Android it must be that
 * very one, so a file that names none counts as another; on iOS the texts are compared, not the numbers.
 */
export function isOutdatedDownload({ app }: AppVersionFile, os = thisBuild.os): boolean {
  return os === 'ios'
    ? (app?.ios?.current_version ?? '') > appIOSVersion
    : app?.android?.current_version !== appAPKVersion;
}

/** Whether this native build must be replaced before the user may go on. */
export function isOutdated(file: AppVersionFile, { os, fromStore }: Build = thisBuild): boolean {
  return fromStore
    ? Number(file.playstore?.current_version_number) > appPlaystoreVersion
    : isOutdatedDownload(file, os);
}

/** What the forced-update screen is opened with. */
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
