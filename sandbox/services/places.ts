/*
 * Answers geocoding requests with the state, country and pincode from the settings, whatever the
 * coordinates are. The settings are read on each request, so a change shows in the next answer.
 */
import { query } from '../http';
import type { RouteGroup } from '../sandbox';

/** The geocoder. It finds the place of the settings for every position. */
export const placeRoutes: RouteGroup = (app, sandbox) => {
  const response = (address: string) => {
    const { place } = sandbox.world.settings;
    // The address must look like two numbers: `12.9, -77.5` passes, while `Main Road` gets
    // ZERO_RESULTS, as does every address when the place is null.
    if (!place || !/^-?[\d.]+,\s*-?[\d.]+$/.test(address)) {
      return { status: 'ZERO_RESULTS', results: [] };
    }
    const component = (type: string, name: string) => ({ types: [type], short_name: name });
    const address_components = [
      component('administrative_area_level_1', place.state),
      component('country', place.country),
      component('postal_code', place.pincode),
    ];
    return { status: 'OK', results: [{ address_components }] };
  };
  app.get('/geocoding', (request) => response(query(request).text('address')));
  app.get('/geocoding/*', (request) => response(query(request).text('address')));
};
