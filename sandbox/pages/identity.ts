/*
 * Shows a consent form and, if the user allows it, adds the result of the Aadhaar check to the
 * user's details. The signed visit from the link travels through a hidden field, so both steps
 * find the user without a login. Either choice ends on the same last page.
 */
import { body, Fields, query, refuse } from '../http';
import type { RouteGroup } from '../sandbox';
import { aadhaarNumberOf, checkAadhaar } from '../users/identity';
import type { User } from '../users/users';
import { escapeHtml, page } from './page';

/** The outside service where users share their Aadhaar with the app. */
export const identityPages: RouteGroup = (app, sandbox) => {
  const visitor = (visit: string): User => {
    const id = new Fields(sandbox.world.tokenSigner.verify(visit)).optionalId('aadhaarOf');
    const user = id && sandbox.world.users.get(id);
    return user || refuse(404, 'Page expired', 'Start again from the app.');
  };

  app.get('/pages/digilocker', (request, reply) => {
    const visit = query(request).text('visit');
    // Called just for its check: the form appears only if the visit leads to an existing user.
    visitor(visit);
    const form = `<p>Zorvani wants to read your name, birth date and state.</p>
      <form method="post" action="/pages/digilocker">
        <input type="hidden" name="visit" value="${escapeHtml(visit)}">
        <button name="choice" value="allow">Allow</button>
        <button name="choice" value="deny" class="quiet">Deny</button>
      </form>`;
    return reply.type('text/html').send(page('Share your Aadhaar', form));
  });

  // The app closes the page when the URL contains "callback".
  app.post('/pages/digilocker', (request, reply) => {
    const fields = body(request);
    const user = visitor(fields.text('visit'));
    // Any other choice leaves the user unchanged.
    if (fields.text('choice') === 'allow') {
      const checked = checkAadhaar(sandbox, user, aadhaarNumberOf(user));
      // Keeps the other details, while checked fields replace earlier values of the same name.
      user.details = { ...user.details, ...checked };
    }
    return reply.redirect('/pages/digilocker-callback', 303);
  });

  app.get('/pages/digilocker-callback', (_request, reply) =>
    reply.type('text/html').send(page('Thank you', '<p>You can go back to the app.</p>')),
  );
};
