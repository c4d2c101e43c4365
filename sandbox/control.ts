import { pushTexts, type DeviceEvent } from './devices';
import { Fields, path, refuse, strictBody } from './http';
import type { Disturbance } from './interference';
import type { RouteGroup } from './sandbox';
import { profileOf } from './users/profile';
import { seedUser, type UserSeed, userSeedFields } from './users/seedUser';

/**
 * Changes the sandbox from outside. Tests in the same process can use `sandbox.world` instead.
 * Other folders have control routes of their own, such as "/control/matches/:id".
 */
export const controlRoutes: RouteGroup = (app, sandbox) => {
  app.post('/control/reset', (request) => {
    sandbox.reset(strictBody(request, 'seed').optionalText('seed'));
    return {};
  });

  app.post('/control/clock', (request) => {
    sandbox.world.advance(strictBody(request, 'advance').number('advance'));
    return { now: sandbox.world.isoNow() };
  });

  app.post('/control/settings', (request) => {
    const { settings } = sandbox.world;
    strictBody(request, ...Object.keys(settings));
    return Object.assign(settings, request.body);
  });

  app.get('/control/codes/:recipient', (request) => {
    const code = sandbox.world.codes.last(path(request).text('recipient'));
    return code ? { code } : refuse(404, 'No code', 'Nothing has been sent there.');
  });

  /** Signs the user in, too, so that a test can start in any state. */
  app.post('/control/users/:number', (request) => {
    const { world } = sandbox;
    strictBody(request, ...userSeedFields);
    const user = seedUser(world, path(request).text('number'), (request.body ?? {}) as UserSeed);
    return { ...profileOf(world, user), ...world.sessions.open(user.id) };
  });

  /** Decides a pending deposit or withdrawal, as the bank would. */
  app.post('/control/transactions/:id', (request) => {
    const outcome =
      strictBody(request, 'outcome').text('outcome') === 'success' ? 'success' : 'failed';
    const { ledger, payouts, deposits } = sandbox.world;
    const posting = ledger.find(path(request).text('id'));
    if (!posting) return refuse(404, 'No such transaction', 'Nobody has made this transaction.');
    if (posting.transaction_type === 'Withdrawal') payouts.conclude(posting, outcome);
    else deposits.concludePosting(posting, outcome);
    return {};
  });

  app.post('/control/disturb', (request) => {
    const known = ['path', 'method', 'times', 'delay', 'status', 'body', 'cut', 'lost'];
    strictBody(request, ...known).text('path');
    sandbox.interference.add(request.body as Disturbance);
    return {};
  });

  const receivers = ['deviceId', 'mobile_number'];

  /** Sends an event to a device, to the devices of a phone number, or to all devices. */
  const send = (fields: Fields, event: DeviceEvent) => {
    const deviceId = fields.optionalText('deviceId');
    const mobileNumber = fields.optionalText('mobile_number');
    if (deviceId) sandbox.devices.send(deviceId, event);
    else if (mobileNumber) sandbox.devices.sendTo(mobileNumber, event);
    else sandbox.devices.broadcast(event);
    return {};
  };
  const textsIn = (fields: Fields, name: string) =>
    fields.has(name) ? pushTexts(Object(fields.raw(name))) : undefined;

  app.post('/control/push', (request) => {
    const fields = strictBody(request, ...receivers, 'data', 'notification');
    const [data = {}, notification] = [textsIn(fields, 'data'), textsIn(fields, 'notification')];
    return send(fields, { type: 'push', data, notification });
  });

  app.post('/control/link', (request) => {
    const fields = strictBody(request, ...receivers, 'url');
    return send(fields, { type: 'link', url: fields.text('url') });
  });

  /** Sets the notification or link that opens the app at its next start. */
  app.post('/control/launch', (request) => {
    const fields = strictBody(request, 'deviceId', 'notification', 'link');
    sandbox.devices.setLaunch(fields.text('deviceId'), {
      notification: textsIn(fields, 'notification'),
      link: fields.optionalText('link'),
    });
    return {};
  });

  /** Offers a script update, or withdraws it if there is no description. */
  app.post('/control/update', (request) => {
    const fields = strictBody(request, ...receivers, 'description');
    sandbox.world.settings.update = fields.optionalText('description') ?? null;
    return send(fields, { type: 'update' });
  });

  app.post('/control/restricted-devices', (request) => {
    sandbox.world.restrictedDevices.add(strictBody(request, 'deviceId').text('deviceId'));
    return {};
  });
};
