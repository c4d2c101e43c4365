import { attribution } from './index';

const mockBranch = {
  latestParams: {},
  listener: (_event: { params: object }) => {},
  unsubscribe: jest.fn(),
};
jest.mock('react-native-branch', () => {
  process.env.EXPO_PUBLIC_ATTRIBUTION_KEY = 'key';
  return {
    __esModule: true,
    default: {
      getLatestReferringParams: async () => mockBranch.latestParams,
      subscribe: (listener: typeof mockBranch.listener) => {
        mockBranch.listener = listener;
        return mockBranch.unsubscribe;
      },
    },
  };
});

test('getLatestReferringParams waits until the params are known', async () => {
  const source = { '+clicked_branch_link': true, '~channel': 'mail' };
  const result = attribution.getLatestReferringParams();
  await Promise.resolve();
  mockBranch.listener({ params: source });
  expect(await result).toEqual(source);
  expect(mockBranch.unsubscribe).toHaveBeenCalled();

  mockBranch.latestParams = source;
  expect(await attribution.getLatestReferringParams()).toEqual(source);
});
