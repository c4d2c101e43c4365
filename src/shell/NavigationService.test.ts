import { NavigationService, type RootNavigator } from './NavigationService';

const root = {
  navigate: jest.fn<void, unknown[]>(),
  navigateByName: jest.fn<void, unknown[]>(),
  goBack: jest.fn<void, unknown[]>(),
  dispatch: jest.fn<void, unknown[]>(),
} satisfies RootNavigator;
const screen = { navigate: jest.fn<void, unknown[]>() };

beforeEach(() => {
  jest.clearAllMocks();
  NavigationService.setTopLevelNavigator(root);
});

test.each([
  [true, 'Wallet', [['QuickCheck']], []],
  [true, 'Leagues', [], [['QuickCheck']]],
  [false, 'History', [], [['QuickCheck']]],
  [false, 'OthersScreen', [], []],
])(
  'resetToKyc with isWallet %s from %s opens the right navigator',
  (isWallet, origin, byRoot, byScreen) => {
    NavigationService.resetToKyc(isWallet, origin, screen);
    expect(root.navigate.mock.calls).toEqual(byRoot);
    expect(screen.navigate.mock.calls).toEqual(byScreen);
  },
);

test('the Play Store build never opens the identity check', () => {
  jest.isolateModules(() => {
    jest.doMock('../core/config', () => ({ isPlaystoreBuild: true }));
    const store = jest.requireActual<typeof import('./NavigationService')>('./NavigationService');
    store.NavigationService.setTopLevelNavigator(root);
    store.NavigationService.resetToKyc(true, 'Leagues', screen);
    store.NavigationService.resetToKyc(true, 'Wallet', screen);
  });
  expect(root.navigate).not.toHaveBeenCalled();
  expect(screen.navigate).not.toHaveBeenCalled();
});

test('methods work without `this`, and do nothing without a navigator', () => {
  const { navigate, goBack, resetToQuickCheck, setTopLevelNavigator } = NavigationService;
  navigate('EnterMobile');
  expect(root.navigate).toHaveBeenCalledWith('EnterMobile', undefined);

  setTopLevelNavigator(null);
  navigate('EnterMobile');
  // @ts-expect-error A route takes only what it reads.
  navigate('Withdraw', { nonsense: 1 });
  goBack();
  resetToQuickCheck(false, 'Wallet');
  expect(root.navigate).toHaveBeenCalledTimes(1);
});
