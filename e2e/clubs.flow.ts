import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { clubRoomId } from '../sandbox/social/clubs';
import { seedUser } from '../sandbox/users/seedUser';
import { flow } from './flow';
import { fakeMediaDevices } from './fakeMediaDevices';
import { openRoute } from './openRoute';
import { button, signIn } from './signInSteps';

const tab = (page: Page, name: string) => page.getByRole('tab', { name }).last();

async function signInWithMedia(page: Page, number: string): Promise<void> {
  await fakeMediaDevices(page);
  await signIn(page, number);
}

async function openClub(page: Page, name: string): Promise<void> {
  await openRoute(page, 'Clubs');
  await page.getByRole('textbox', { name: 'Enter club name', exact: true }).fill(name);
  await button(page, name).click();
  await page.getByRole('heading', { name, exact: true }).waitFor();
}

flow(
  'a club is founded, gets a member, opens its voice room, and is left',
  async ({ page: ravi, openPhone, sandbox }) => {
    const details = { profileCreated: true };
    seedUser(sandbox.world, '9811111111', { ...details, teamName: 'RaviRockets', xp: 1500 });
    const user = seedUser(sandbox.world, '9822222222', { ...details, teamName: 'MeeraMavens' });
    const meera = await openPhone();
    await Promise.all([signInWithMedia(ravi, '9811111111'), signInWithMedia(meera, '9822222222')]);

    await openRoute(ravi, 'Clubs');
    await tab(ravi, 'Create').click();
    await ravi.getByRole('textbox', { name: 'Enter Club Name', exact: true }).fill('Rocketeers');
    await ravi.getByRole('textbox', { name: 'Enter Club description' }).fill('WeFly');
    await ravi.getByRole('checkbox', { name: 'Need permission for others to join' }).click();
    await button(ravi, 'Upload club dp').click();
    await button(ravi, 'Take photo').click();
    await button(ravi, 'CREATE CLUB').click();
    await tab(ravi, 'Members').click();
    await ravi.getByText('Members (1/20)').waitFor();

    await openClub(meera, 'Rocketeers');
    await button(meera, 'Request to join').click();
    await button(meera, 'Request Pending').waitFor();

    // A club that is opened again is reloaded.
    await button(ravi, 'Invite Rivals to club').click();
    await ravi.getByRole('heading', { name: 'Invite to Club' }).waitFor();
    await ravi.goBack();
    await button(ravi, 'Accept MeeraMavens').click();
    await ravi.getByText('Members (2/20)').waitFor();

    await tab(ravi, 'Talk').click();
    await button(ravi, 'START CLUB TALK').click();
    await button(ravi, 'LEAVE').waitFor();
    await meera.goBack();
    await openClub(meera, 'Rocketeers');
    await tab(meera, 'Talk').click();
    await meera.getByText('RaviRockets started this club Talk').waitFor();
    await button(meera, 'JOIN CLUB TALK').click();
    await ravi.getByLabel('MeeraMavens listens').waitFor();
    await button(ravi, 'Mute').click();
    await meera.getByLabel('RaviRockets is muted').waitFor();

    // The voice room stays open while its users look at another screen.
    await openRoute(ravi, 'MatchesList');
    await ravi.waitForTimeout(4000);
    await meera.getByLabel('RaviRockets is muted').waitFor();
    const club = sandbox.world.social.clubs.of(user)!;
    assert.equal(club.voiceRoom?.users.size, 2);

    await button(meera, 'Menu').click();
    await button(meera, 'Leave club').click();
    await button(meera, 'Yes').click();
    await openRoute(ravi, 'ClubDetail', { clubId: club.id, notification: true });
    await ravi.getByLabel('RaviRockets is muted').waitFor();
    await ravi.getByLabel('MeeraMavens listens').waitFor({ state: 'detached' });
    await button(ravi, 'Leave').click();
    await button(ravi, 'START CLUB TALK').waitFor();
    assert.deepEqual([club.voiceRoom, club.members.length], [null, 1]);

    // Removed members don't see new messages.
    const { chat, clubs } = sandbox.world.social;
    const { captain } = club;
    const sendMessage = (content: string) =>
      chat.openRoom(clubRoomId(club)).add({ senderId: captain.id, type: 'text', content });
    clubs.addMember(club, user);
    await openRoute(meera, 'ClubDetail', { clubId: club.id });
    await meera.getByText('Share match info or find new Rivals here !').waitFor();
    sendMessage('Welcome back');
    await meera.getByText('Welcome back').last().waitFor();
    clubs.removeMember(club, user);
    sendMessage('Only for us');
    await button(meera, 'Request to join').waitFor();
    await meera.context().close();
  },
);
