import { attribution } from './index';

const mockBranch = {
  known: {},
  tell: (_event: { params: object }) => {},
  stop: jest.fn(),
};
jest.mock('react-native-branch', () => {
  process.env.EXPO_PUBLIC_ATTRIBUTION_KEY = 'key';
  return {
    __esModule: true,
    default: {
      getLatestReferringParams: async () => mockBranch.known,
      subscribe: (listener: typeof mockBranch.tell) => {
        mockBranch.tell = listener;
        return mockBranch.stop;
      },
    },
  };
});

test('getLatestReferringParams waits until the params are known', async () => {
  const source = { '+clicked_branch_link': true, '~channel': 'mail' };
  const result = attribution.getLatestReferringParams();
  await Promise.resolve();
  mockBranch.tell({ params: source });
  expect(await result).toEqual(source);
  expect(mockBranch.stop).toHaveBeenCalled();

  mockBranch.known = source;
  expect(await attribution.getLatestReferringParams()).toEqual(source);
});
