import { setLeavePrompt } from '../NavigationService';
import { getFocusedRoute } from './navigationReducer';
import { createNavigation, getNavigationState, resetNavigation, rootNavigation } from './navigator';
import type { RouteName } from './params';

const prompts: string[] = [];
const focused = () => getFocusedRoute(getNavigationState());

/** Opens forms one over the other, each with something in it. Their user lets all of it go. */
function openUnsaved(...forms: RouteName[]): void {
  for (const form of forms) {
    rootNavigation.navigate(form);
    setLeavePrompt(focused().key, (leave) => {
      prompts.push(form);
      leave();
    });
  }
}

beforeEach(() => {
  prompts.length = 0;
  resetNavigation();
  rootNavigation.navigate('App');
});

test('what no screen has asked for is held up by each form that it would close', () => {
  openUnsaved('EditClub', 'ContactTellUs');
  rootNavigation.navigate('MatchesList');
  expect(prompts).toEqual(['ContactTellUs', 'EditClub']);
  expect(focused().name).toBe('MatchesList');
});

test('a form of several steps is asked about once', () => {
  openUnsaved('ContactTellUs', 'PrivateLeagueName', 'SelectPrivateLeague', 'CreatePrivateLeague');
  rootNavigation.navigate('MatchesList');
  expect(prompts).toEqual(['CreatePrivateLeague', 'ContactTellUs']);
  expect(focused().name).toBe('MatchesList');
});

test('a form that stays open is not asked about', () => {
  rootNavigation.navigate('Alerts');
  // Opened in the middle of something, in another tab: going there by hand changes its entry.
  openUnsaved('EditProfile');
  rootNavigation.navigate('Alerts');
  rootNavigation.navigate('MyProfile');
  rootNavigation.navigate('Matches');
  expect(prompts).toEqual([]);
  expect(focused().name).toBe('EditProfile');
});

test("a screen's own way is held up by what it closes of others, not by its own work", () => {
  openUnsaved('EditClub', 'PickSquad');
  rootNavigation.navigate('SuperSub');
  createNavigation(focused()).leaveFor('MatchesList');
  expect(prompts).toEqual(['EditClub']);
  expect(focused().name).toBe('MatchesList');

  openUnsaved('EditClub');
  rootNavigation.navigate('Withdraw');
  createNavigation(focused()).popToTop();
  expect(prompts).toEqual(['EditClub', 'EditClub']);
});

test('who would rather go on with a form that lies below finds it, and nothing over it that has ended', () => {
  rootNavigation.navigate('EditClub');
  setLeavePrompt(focused().key, () => {});
  rootNavigation.navigate('ClubDetail');
  createNavigation(focused()).leaveFor('MatchesList');
  expect(focused().name).toBe('EditClub');
});

test('the age check, which replaces the whole tab, is held up, too', () => {
  openUnsaved('PickSquad');
  rootNavigation.navigate('Leagues');
  rootNavigation.dispatch({
    type: 'reset',
    index: 1,
    routes: [{ name: 'Wallet' }, { name: 'QuickCheck' }],
  });
  expect(prompts).toEqual(['PickSquad']);
  expect(focused().name).toBe('QuickCheck');
});

test('a forced update waits until the user has finished what he is at', () => {
  openUnsaved('EditClub');
  const form = createNavigation(focused());
  rootNavigation.navigate('AppUpdate');
  rootNavigation.navigate('StaticWebView');
  form.goBack();
  expect(focused().name).toBe('EditClub');
  form.goBack();
  expect(prompts).toEqual([]);
  expect(focused().name).toBe('AppUpdate');
});
