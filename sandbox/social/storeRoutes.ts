/*
 * Serves the reward store and takes in meme pictures. A purchase passes through its checks in turn
 * (offer exists, stock left, balance sufficient) before the store redeems it for the user.
 * Failures go through one helper that repeats the message as `err`, where the app looks for it.
 */
import { body, refuse, requireUser, type Fields } from '../http';
import type { RouteGroup } from '../sandbox';

const address = (fields: Fields) => ({
  contact_person_name: fields.text('contact_person_name'),
  street: fields.text('street'),
  state: fields.text('state'),
  city: fields.text('city'),
  pincode: fields.text('pincode'),
  landmark: fields.optionalText('landmark') ?? '',
  mobile_number: fields.text('mobile_number'),
});

/** The app shows `err` after failed purchases. */
const refuseWith = (status: number, err: string): never =>
  refuse(status, 'Something went wrong', err, { err });

/** The reward store, and the upload of memes. */
export const storeRoutes: RouteGroup = (app, sandbox) => {
  app.get('/user/rewards', (request) => {
    requireUser(request);
    return sandbox.world.social.store.offers;
  });

  app.get('/user/rewards/redeemed-items', (request) =>
    sandbox.world.social.store.redeemedBy(requireUser(request)),
  );

  app.post('/user/rewards/purchase-reward', (request) => {
    const user = requireUser(request);
    const fields = body(request);
    const { store } = sandbox.world.social;
    const id = fields.id('reward_id');
    const offer = store.offers.find((other) => other.id === id);
    if (!offer) return refuseWith(404, 'This reward is not on sale any more.');
    // Compares with exactly zero, so an offer whose `coupons_left` is undefined passes as well.
    if (offer.coupons_left === 0) refuseWith(409, 'This reward is sold out.');
    // A balance equal to the cost is enough. This has to come before `redeem`, which gets no
    // balance from here.
    if (sandbox.world.ledger.balance(user.id).perq < offer.reward_cost) {
      refuseWith(402, 'You need more Glimmo for this reward.');
    }
    // The address is read for everything but promo codes, so buying a code doesn't touch those
    // fields.
    store.redeem(user, offer, offer.reward_type === 'promo_code' ? undefined : address(fields));
    return {};
  });

  app.post('/user/share/add-user-card', (request) => {
    requireUser(request);
    const [picture] = body(request).list('user_card_photo');
    if (typeof picture !== 'string') return refuseWith(400, 'There is no picture.');
    sandbox.world.uploads.keep(picture);
    return { message: 'Your meme goes public once we have looked at it.' };
  });
};
