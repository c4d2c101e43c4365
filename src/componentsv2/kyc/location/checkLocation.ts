import dayjs from 'dayjs';

import { get, requestConfigs, withQuery } from '../../../api/http/request';
import { callAllEvents } from '../../../core/analytics';
import { geocodingKey, isPlaystoreBuild, isProductionBuild, servers } from '../../../core/config';
import { RESTRICTED_STATE_CODES } from '../../../core/restrictedStates';
import { appStorage, getAsyncStorageItem, storeData } from '../../../core/storage';
import { app } from '../../../platform/app';
import { location } from '../../../platform/location';
import type { Position } from '../../../platform/location/types';
import { permissions } from '../../../platform/permissions';
import { promptOpenSettings } from '../../../ui/promptOpenSettings';
import { promptPermissionInSettings } from '../../../ui/requestSettingsPermission';

export interface LocationCheckResult {
  /** Play is barred where the phone is. */
  banned_state: boolean;
  state?: string;
  /** Nobody knows where it is. */
  locationError?: true;
}

export interface Place {
  state?: string;
  country: string;
  pincode?: string;
}

/** Inside India some states are barred; in the store's build so are other countries. */
export function isBarredPlace(
  { state = '', country, pincode = '' }: Place,
  restricted: readonly string[],
  isForPlayStore = isPlaystoreBuild,
): boolean {
  if (country === 'IN') return RESTRICTED_STATE_CODES.includes(state) && restricted.includes(state);
  return isForPlayStore && !/^1[89].{4}$/.test(pincode);
}

/** For the phone's position, and for its name. */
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
  // Where the map has a gap, nobody is abroad, nor in a state where he may play.
  if (!country || (country === 'IN' && !state)) throw new Error('No place for this position.');
  return { state, country, pincode: findPart('postal_code') };
}

export type LocationStatus = 'pros' | 'permissionDisabled' | 'locationOn' | 'locationNotOn';

interface CheckOptions {
  /** The user has just turned the phone's location on, whatever the phone says of it. */
  isTurnedOn?: boolean;
  onStatus?: (status: LocationStatus) => void;
  /** The phone looks for its place, or has ended doing so. */
  onFetching: (isFetching: boolean) => void;
}

/** Where the phone is now. Nothing when it may not be asked, or when its location is off. */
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

/** Minutes for which a result serves again. */
const MAX_AGE = 2500;
const CACHE_KEY = 'locationFetchDetails';

interface CachedResult {
  fetched_time?: string;
  stateData?: LocationCheckResult;
}

/** One from the future was found before the phone's clock was set back, and nobody knows how old it is. */
const isFresh = (time: string): boolean => {
  const age = dayjs().diff(time, 'minute');
  return age >= 0 && age < MAX_AGE;
};

/** Whether play is barred where the phone is, from memory if it was found lately. */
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

/** Set on phones where the question has been answered. */
const ANSWERED_KEY = 'locationAnswered';

let wasDismissed = false;

/**
 * Asks to be told where the phone is. After a refusal for good, the app's settings open. Since Android 11,
 * closing the question sounds the same: who does that again is only offered the settings. Since Android 12,
 * the user may allow a rough location alone, which does not tell on which side of a border he is.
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
