/*
 * Serves a test payment page on which the visitor decides how a deposit ends. The form posts the
 * order's session and the key of the tapped button, and the handler settles the order and
 * redirects to one of two result pages. These post a message to the window that opened or embeds
 * them, so that the app learns that the visitor is done.
 */
import { body, query, refuse } from '../http';
import type { RouteGroup } from '../sandbox';
import type { Order, Outcome } from '../wallet/deposits';
import { escapeHtml, page } from './page';

interface Choice {
  label: string;
  outcome: Outcome | 'cancelled';
  mode?: string;
}

/**
 * The keys are the values of the buttons, and the POST handler looks them up in the same map, so a
 * new entry needs no other change. The order here is the order on the page.
 */
const choices = new Map<string, Choice>([
  ['upi', { label: 'Pay by UPI', outcome: 'paid' }],
  ['card', { label: 'Pay by card', outcome: 'paid', mode: 'CREDIT CARD' }],
  ['slow', { label: 'Pay, but the bank takes its time', outcome: 'pending' }],
  ['declined', { label: 'Let the bank decline it', outcome: 'failed' }],
  ['cancelled', { label: 'Cancel', outcome: 'cancelled' }],
]);

function checkout({ session, amount }: Order): string {
  const buttons = [...choices].map(
    ([value, { label, outcome }]) =>
      `<button name="choice" value="${value}"${outcome === 'paid' ? '' : ' class="quiet"'}>${label}</button>`,
  );
  return page(
    `Pay ₹${amount}`,
    `<p>This is a payment page for tests. No money moves.</p>
    <form method="post" action="/pages/checkout">
      <input type="hidden" name="session" value="${escapeHtml(session)}">${buttons.join('')}
    </form>`,
  );
}

/** Sends the result to the app, as the checkout of the payment gateway does. */
const reportScript = (result: object): string => `
  for (const app of [window.opener, window.parent])
    if (app && app !== window) app.postMessage(${JSON.stringify(JSON.stringify(result))}, '*');
`;

export const checkoutPages: RouteGroup = (app, sandbox) => {
  app.get('/pages/checkout', (request, reply) => {
    const order = sandbox.world.deposits.bySession(query(request).text('session'));
    return reply.type('text/html').send(checkout(order));
  });

  app.post('/pages/checkout', (request, reply) => {
    const fields = body(request);
    const { deposits } = sandbox.world;
    const order = deposits.bySession(fields.text('session'));
    const choice = choices.get(fields.text('choice'));
    if (!choice) return refuse(400, 'Unknown choice', 'Choose how to pay.');
    const { outcome, mode } = choice;
    // Cancelling leaves the order as it is, since 'cancelled' is not an `Outcome` that `conclude`
    // accepts.
    if (outcome !== 'cancelled') deposits.conclude(order.id, outcome, mode);
    // Status 303 makes the browser load the result page with GET, so reloading that page doesn't
    // send the choice again.
    return reply.redirect(
      outcome === 'cancelled'
        ? `/pages/checkout-cancelled?session=${order.session}`
        : `/pages/verify-order?orderid=${order.id}`,
      303,
    );
  });

  app.get('/pages/verify-order', (request, reply) => {
    const { id } = sandbox.world.deposits.get(query(request).text('orderid'));
    // Reports the order id alone, whether the choice was paid, pending or failed, so the message
    // doesn't tell the app the outcome. The app receives a JSON string such as {"orderId":7},
    // because the result is stringified once as data and once more as a script literal.
    const done = page(
      'Thank you',
      '<p>You can go back to the app.</p>',
      reportScript({ orderId: id }),
    );
    return reply.type('text/html').send(done);
  });

  app.get('/pages/checkout-cancelled', (request, reply) => {
    const { id } = sandbox.world.deposits.bySession(query(request).text('session'));
    const error = {
      status: 'FAILED',
      message: 'Order cancelled by the user.',
      code: 'action_cancelled',
      type: 'request_failed',
    };
    const text = '<p>The payment has been cancelled.</p>';
    return reply
      .type('text/html')
      .send(page('Cancelled', text, reportScript({ orderId: id, error })));
  });
};
