import dayjs from 'dayjs';

import { get, requestConfigs, withQuery } from '../../../api/http/request';
import { callAllEvents } from '../../../core/analytics';
import { geocodingKey, isPlaystoreBuild, isProductionBuild, servers } from '../../../core/config';
import { RESTRICTED_STATE_CODES } from '../../../core/money/restrictedStates';
import { appStorage, getAsyncStorageItem, storeData } from '../../../core/storage/storage';
import { app } from '../../../platform/app';
import { location } from '../../../platform/location';
import type { Position } from '../../../platform/location/types';
import { permissions } from '../../../platform/permissions';
import { promptOpenSettings } from '../../../ui/permissions/promptOpenSettings';
import { promptPermissionInSettings } from '../../../ui/permissions/requestSettingsPermission';

export interface LocationCheckResult {
  /** True if paid play is forbidden at the phone's location. */
  banned_state: boolean;
  state?: string;
  /** Set if the location could not be determined. */
  locationError?: true;
}

export interface Place {
  state?: string;
  country: string;
  pincode?: string;
}

/**
 * Some Indian states are barred. The Play Store build also bars other countries, except for
 * pincodes of Jammu and Kashmir (18…, 19…).
 */
export function isBarredPlace(
  { state = '', country, pincode = '' }: Place,
  restricted: readonly string[],
  isForPlayStore = isPlaystoreBuild,
): boolean {
  if (country === 'IN') return RESTRICTED_STATE_CODES.includes(state) && restricted.includes(state);
  return isForPlayStore && !/^1[89].{4}$/.test(pincode);
}

/** In ms, for the phone's position, and again for its address. */
const TIMEOUT = 15_000;

type GeocoderResponse = {
  status?: string;
  results?: { address_components?: { types?: string[]; short_name?: string }[] }[];
};

export async function reverseGeocodeState({ latitude, longitude }: Position): Promise<Place> {
  const address = withQuery(servers.geocoding.url, {
    address: `${latitude},${longitude}`,
    key: geocodingKey,
  });
  const response = await get<GeocoderResponse>(address, {
    config: requestConfigs.bare,
    timeout: TIMEOUT,
  });
  const { status, results } = response.ok ? response.data : {};
  const parts = (status === 'OK' && results?.[0]?.address_components) || [];
  const findPart = (type: string) => parts.findLast(({ types }) => types?.[0] === type)?.short_name;
  const country = findPart('country');
  const state = findPart('administrative_area_level_1');
  // An incomplete address does not prove that the user is abroad or in an allowed state.
  if (!country || (country === 'IN' && !state)) throw new Error('No place for this position.');
  return { state, country, pincode: findPart('postal_code') };
}

export type LocationStatus = 'pros' | 'permissionDisabled' | 'locationOn' | 'locationNotOn';

interface CheckOptions {
  /** The user has just turned location on. Some phones still report it as off. */
  isTurnedOn?: boolean;
  onStatus?: (status: LocationStatus) => void;
  /** Called when the search for the location starts and ends. */
  onFetching: (isFetching: boolean) => void;
}

/** Returns undefined without the location permission, or if location is off. */
export async function CheckLocation(
  restricted: readonly string[],
  { isTurnedOn, onStatus, onFetching }: CheckOptions,
): Promise<LocationCheckResult | undefined> {
  if (!(await permissions.check('ACCESS_FINE_LOCATION'))) {
    callAllEvents('location_permission_disabled');
    onStatus?.('permissionDisabled');
    return undefined;
  }
  if (!isTurnedOn && !(await location.isOn())) {
    callAllEvents('location_service_disable');
    onStatus?.('locationNotOn');
    return undefined;
  }
  onFetching(true);
  callAllEvents('location_service_enabled');
  onStatus?.('locationOn');
  try {
    const coordinates = await location.getPosition(TIMEOUT);
    const place = await reverseGeocodeState(coordinates);
    callAllEvents('location_success', false, { coordinates, ...place });
    return { banned_state: isBarredPlace(place, restricted), state: place.state };
  } catch (error) {
    callAllEvents('location_error', false, { error: String(error) });
    return { banned_state: false, locationError: true };
  } finally {
    onFetching(false);
  }
}

/** In minutes. Older results are not reused. */
const MAX_AGE = 2500;
const CACHE_KEY = 'locationFetchDetails';

interface CachedResult {
  fetched_time?: string;
  stateData?: LocationCheckResult;
}

/** False for times in the future: the phone's clock was set back, so the age is unknown. */
const isFresh = (time: string): boolean => {
  const age = dayjs().diff(time, 'minute');
  return age >= 0 && age < MAX_AGE;
};

/** Like `CheckLocation`, but production builds reuse a recent result. */
export async function checkifUserfromRestrictedState(
  restricted: readonly string[],
  options: CheckOptions,
): Promise<LocationCheckResult | undefined> {
  const { fetched_time: time, stateData } =
    (await getAsyncStorageItem<CachedResult>(CACHE_KEY)) ?? {};
  if (!time) options.onStatus?.('pros');
  else if (isProductionBuild && stateData && isFresh(time)) return stateData;

  const result = await CheckLocation(restricted, options);
  if (result) {
    const record: CachedResult = { fetched_time: dayjs().format(), stateData: result };
    void storeData(CACHE_KEY, JSON.stringify(record));
  }
  return result;
}

/** Set once the user has allowed or denied the permission, not only closed the prompt. */
const ANSWERED_KEY = 'locationAnswered';

let wasDismissed = false;

/**
 * Requests the permission for the precise location.
 *
 * - After a permanent refusal, opens the app's settings.
 * - Since Android 11, closing the prompt is reported as a permanent refusal, too. The second time,
 *   the settings are only offered.
 * - Since Android 12, users can allow the approximate location only. It is too vague near state
 *   borders.
 */
export async function permissionWindow(): Promise<'permissionGranted' | 'NEVER_ASK_AGAIN' | void> {
  const response = await permissions.request('ACCESS_FINE_LOCATION');
  if (response !== 'never_ask_again') void storeData(ANSWERED_KEY, 'true');
  if (response === 'granted') {
    callAllEvents('location_permission_granted');
    return 'permissionGranted';
  }
  if (await permissions.check('ACCESS_COARSE_LOCATION')) {
    promptOpenSettings(
      'precise location',
      'We need your exact location to check your state. Go to App Permissions, open Location and turn on "Use precise location".',
    );
    return 'NEVER_ASK_AGAIN';
  }
  if (response === 'denied') return;
  if (await appStorage.get(ANSWERED_KEY)) {
    callAllEvents('location_permission_neverask');
    await app.openSettings();
  } else if (wasDismissed) {
    promptPermissionInSettings('Location');
  } else {
    wasDismissed = true;
    return;
  }
  return 'NEVER_ASK_AGAIN';
}
