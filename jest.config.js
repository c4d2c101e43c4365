/** Two projects: rules and servers in plain Node, components in React Native's Android preset. */

// The phone's facilities are stood in for by test/platform; a test of a browser implementation
// imports it by its own file name.
const platform = { '^(?:\\.{1,2}/)+platform/(\\w+)$': '<rootDir>/test/platform/$1' };

// Components reach the sandbox through Node's own fetch: the phone's is native code.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

// For React Native, react-redux names a file of bare ES modules, which Node does not read as it is.
const { transformIgnorePatterns } = require('jest-expo/android/jest-preset');
const leftAsWritten = transformIgnorePatterns.map((pattern) =>
  pattern.replace('(?!(', '(?!(react-redux|'),
);

const shared = {
  cacheDirectory: '<rootDir>/.cache/jest',
  moduleNameMapper: platform,
};

module.exports = {
  // Cold files load slowly while other checks use the machine.
  testTimeout: 60_000,
  projects: [
    {
      ...shared,
      displayName: 'logic',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{src,sandbox,scripts}/**/*.test.ts'],
      setupFiles: ['<rootDir>/test/web-socket.js'],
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
      setupFiles: ['<rootDir>/test/web-socket.js', '<rootDir>/test/native-setup.js'],
      setupFilesAfterEnv: ['<rootDir>/test/asyncTimeout.js'],
    },
  ],
};
