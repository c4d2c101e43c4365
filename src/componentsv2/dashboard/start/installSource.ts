import { post } from '../../../api/http/request';
import { UPDATE_USER_SOURCE } from '../../../core/endpoints';
import type { Id } from '../../../core/records/id';
import { getAsyncStorageItem } from '../../../core/storage';

type Source = Record<string, unknown>;

/** As the attribution service names what it knows of a link. */
export const linkSource = (source: Source, user_id: Id) => ({
  campaign: `${String(source['~channel'])}-${String(source['~campaign'])}`,
  media_source: source.$marketing_title,
  status: 'non-organic',
  user_id,
});

/** As it was kept before the user was known. */
export const earlySource = (source: Source, user_id: Id) => ({
  campaign: source.campaign,
  media_source: source.media_source,
  status: source.af_status,
  user_id,
});

/** Tells the servers which link has brought the user, if one has. */
export async function reportInstallSource(
  body: (source: Source, userId: Id) => object,
  userId: Id,
): Promise<void> {
  const source = await getAsyncStorageItem<Source>('userSource');
  if (source && Object.keys(source).length > 0)
    await post(UPDATE_USER_SOURCE, body(source, userId));
}
