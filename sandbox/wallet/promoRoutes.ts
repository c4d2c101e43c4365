/*
 * Connects the promo code requests of the app to `PromoCodes`, always on behalf of the signed-in
 * user. The handlers read and check the fields, and leave the rules about codes to that class.
 * Each one reads `sandbox.world` anew, so it works with the world that the sandbox holds at that
 * moment.
 */
import { body, query, refuse, requireUser } from '../http';
import type { RouteGroup } from '../sandbox';

export const promoRoutes: RouteGroup = (app, sandbox) => {
  const codes = '/user/promocode';

  app.get(codes, (request) => sandbox.world.promoCodes.listFor(requireUser(request).id));

  app.get(`${codes}/check`, (request) =>
    sandbox.world.promoCodes.find(requireUser(request).id, query(request).text('promocode')),
  );

  // The league fields are optional here, but a code is refused if the ones its rule compares are
  // missing.
  app.post(`${codes}/applycode`, (request) => {
    const fields = body(request);
    const promoCode = sandbox.world.promoCodes.apply(
      requireUser(request).id,
      fields.text('promo_code'),
      {
        id: fields.optionalId('league_id'),
        league_type: fields.optionalText('league_type'),
        entry_fee: fields.optionalNumber('entry_fee'),
      },
    );
    return { promoCode };
  });

  app.put(`${codes}/modify`, (request) => {
    sandbox.world.promoCodes.removeApplied(
      requireUser(request).id,
      body(request).id('promo_code_id'),
    );
    return {};
  });

  app.post(`${codes}/offer-feedback`, (request) => {
    const fields = body(request);
    const feedback = fields.text('user_feedback');
    // Besides refusing other texts, this narrows the type to the two values that `rate` accepts.
    if (feedback !== 'LIKE' && feedback !== 'DISLIKE') {
      return refuse(400, 'Unknown feedback', 'Say LIKE or DISLIKE.');
    }
    sandbox.world.promoCodes.rate(requireUser(request).id, fields.id('promocode_id'), feedback);
    return {};
  });
};
