/** Two projects: "logic" runs in plain Node, "ui" with React Native's Android preset. */

// Replaces `src/platform` with the mocks in `test/platform`. Tests of browser implementations
// import them by file name.
const platform = { '^(?:\\.{1,2}/)+platform/(\\w+)$': '<rootDir>/test/platform/$1' };

// Components use Node's `fetch`, since the one of Expo is native code.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

// For React Native, react-redux provides only ES modules, which Node cannot load untransformed.
const { transformIgnorePatterns } = require('jest-expo/android/jest-preset');
const leftAsWritten = transformIgnorePatterns.map((pattern) =>
  pattern.replace('(?!(', '(?!(react-redux|'),
);

const shared = {
  cacheDirectory: '<rootDir>/.cache/jest',
  moduleNameMapper: platform,
};

module.exports = {
  // The first load of a file is slow while the machine is busy.
  testTimeout: 60_000,
  projects: [
    {
      ...shared,
      displayName: 'logic',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{src,sandbox,scripts}/**/*.test.ts'],
      setupFiles: ['<rootDir>/test/sandboxAddress.ts', '<rootDir>/test/web-socket.js'],
      transform: {
        '\\.[jt]sx?$': [
          'babel-jest',
          {
            caller: { name: 'metro', bundler: 'jest', platform: 'android', preserveEnvVars: true },
          },
        ],
      },
    },
    {
      ...shared,
      displayName: 'ui',
      preset: 'jest-expo/android',
      transformIgnorePatterns: leftAsWritten,
      resolver: 'react-native-worklets/jest/resolver.js',
      testMatch: ['<rootDir>/src/**/*.test.tsx'],
      setupFiles: [
        '<rootDir>/test/sandboxAddress.ts',
        '<rootDir>/test/web-socket.js',
        '<rootDir>/test/native-setup.js',
      ],
      setupFilesAfterEnv: ['<rootDir>/test/asyncTimeout.js'],
    },
  ],
};
