/*
 * Makes two rivals for the default user, one from the phone's contacts and one by team name, and
 * then sends the second one a message. The browser plays the default user, while the other side
 * answers through direct requests to the sandbox. Both searches look for users without a relation
 * to the default user, so the flow depends on the relations at that moment.
 */
import type { Page } from 'playwright-core';
import type { Sandbox } from '../sandbox/server';
import { testUserNumber } from '../sandbox/users/people';
import { requestAs } from '../test/requests';
import { flow } from './flow';
import { button, enterNumber } from './signInSteps';

/** Accepts the friend request on the other user's phone. */
async function acceptRequest(sandbox: Sandbox, teamName: string): Promise<void> {
  const { users } = sandbox.world;
  // The id is that of the sender of the friend request, while the call itself is made as the user
  // who received it.
  const request = { id: users.withNumber(testUserNumber)!.id, status: 'Accepted' };
  const requestedUser = users.withTeamName(teamName)!;
  await requestAs(sandbox, requestedUser)('PUT', '/user/social/friendrequest', request);
}

const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name }).last();

flow('rivals are found by name and in the contacts, and can be messaged', async (scene) => {
  const { page, sandbox } = scene;
  const { users, social } = sandbox.world;
  const me = users.withNumber(testUserNumber)!;
  const isStranger = (teamName: string) =>
    !social.rivals.between(me, users.withTeamName(teamName)!);

  /** Sends a request from the open profile, which the other user accepts. */
  const becomeRivals = async (teamName: string) => {
    await page.getByRole('heading', { name: teamName }).waitFor();
    await button(page, '+ ADD RIVAL').click();
    await page.getByText('REQUEST SENT').waitFor();
    await acceptRequest(sandbox, teamName);
    // Returns to the list of results, where the next step of the flow starts.
    await page.goBack();
  };

  await enterNumber(page, testUserNumber);
  await page.getByRole('tab', { name: /Chat/ }).click();
  await button(page, 'Your rivals').click();
  await button(page, 'Search rivals').click();

  await button(page, 'Allow permission').click();
  // The name must match exactly, because by default Playwright also finds parts of names in any
  // case, and "Allow permission" contains "Allow".
  await page.getByRole('button', { name: 'Allow', exact: true }).click();
  const contacts = page.getByText(/^In Zorvani: /);
  await contacts.first().waitFor();
  // Leaves the bare team name, so "In Zorvani: Sixer" becomes "Sixer", which is what the lookup in
  // `isStranger` needs.
  const names = (await contacts.allTextContents()).map((text) => text.replace('In Zorvani: ', ''));
  const contact = names.find(isStranger)!;
  await page.getByText(`In Zorvani: ${contact}`).click();
  await becomeRivals(contact);

  await tab(page, 'With Team Name').click();
  // Searched after the first rival has accepted, so that `isStranger` rules that user out and a
  // second one is found.
  const { teamName } = users
    .all()
    .find((user) => user.mobileNumber.startsWith('91') && isStranger(user.teamName))!;
  await page.getByRole('textbox', { name: 'Enter team name to find your rival' }).fill(teamName);
  await button(page, teamName).click();
  await becomeRivals(teamName);

  await button(page, teamName).click();
  await page.getByText('Say hello!').waitFor();
  await page.getByRole('textbox', { name: 'Send Message' }).fill('Rematch tonight?');
  await button(page, 'Send').click();
  await page.getByText('Rematch tonight?').waitFor();
  // Goes back from the chat to the list of chats, where the last message must appear under the
  // rival's name.
  for (let steps = 0; steps < 3; steps++) await page.goBack();
  await button(page, `${teamName} Online`).getByText('Rematch tonight?').waitFor();
});
