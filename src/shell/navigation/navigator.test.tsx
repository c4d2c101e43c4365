import { setLeavePrompt } from '../NavigationService';
import { getFocusedRoute } from './navigationReducer';
import { createNavigation, getNavigationState, resetNavigation, rootNavigation } from './navigator';
import type { RouteName } from './params';

const prompts: string[] = [];
const focused = () => getFocusedRoute(getNavigationState());

/** Opens screens on top of each other, each with unsaved changes. The user agrees to lose them. */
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

test('every screen with unsaved changes asks before it closes', () => {
  openUnsaved('EditClub', 'ContactTellUs');
  rootNavigation.navigate('MatchesList');
  expect(prompts).toEqual(['ContactTellUs', 'EditClub']);
  expect(focused().name).toBe('MatchesList');
});

test('a form with several steps asks once', () => {
  openUnsaved('ContactTellUs', 'PrivateLeagueName', 'SelectPrivateLeague', 'CreatePrivateLeague');
  rootNavigation.navigate('MatchesList');
  expect(prompts).toEqual(['CreatePrivateLeague', 'ContactTellUs']);
  expect(focused().name).toBe('MatchesList');
});

test('a form that stays open does not ask', () => {
  rootNavigation.navigate('Alerts');
  // Opening its tab directly changes the route, since `openedFrom` is cleared.
  openUnsaved('EditProfile');
  rootNavigation.navigate('Alerts');
  rootNavigation.navigate('MyProfile');
  rootNavigation.navigate('Matches');
  expect(prompts).toEqual([]);
  expect(focused().name).toBe('EditProfile');
});

test('a second tap does not open a screen twice', () => {
  const { push } = createNavigation(focused());
  push('OtherUserProfile', { src: 'chat' });
  push('OtherUserProfile', { src: 'chat' });
  rootNavigation.goBack();
  expect(focused().name).toBe('MatchesList');
});

test('only other screens ask when a screen navigates away itself', () => {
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

test('a user who continues a lower form finds the finished screen closed', () => {
  rootNavigation.navigate('EditClub');
  setLeavePrompt(focused().key, () => {});
  rootNavigation.navigate('ClubDetail');
  createNavigation(focused()).leaveFor('MatchesList');
  expect(focused().name).toBe('EditClub');
});

test('unsaved changes delay the age check, which resets the tab', () => {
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

test('a forced update waits until no changes are unsaved', () => {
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
