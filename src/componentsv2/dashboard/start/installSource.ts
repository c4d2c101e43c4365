import { post } from '../../../api/http/request';
import { UPDATE_USER_SOURCE } from '../../../core/endpoints';
import type { Id } from '../../../core/records/id';
import { getAsyncStorageItem } from '../../../core/storage/storage';

/** Reports the link that has led the user to install the app, if there is one. */
export async function reportInstallSource(user_id: Id): Promise<void> {
  // With the field names of the attribution service.
  const source = await getAsyncStorageItem<Record<string, unknown>>('userSource');
  if (!source || Object.keys(source).length === 0) return;
  await post(UPDATE_USER_SOURCE, {
    campaign: `${String(source['~channel'])}-${String(source['~campaign'])}`,
    media_source: source.$marketing_title,
    status: 'non-organic',
    user_id,
  });
}
