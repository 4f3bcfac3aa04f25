// Packages that ship ES modules or JSX and so must go through Babel.
const babel = [
  '(jest-)?react-native',
  '@react-native',
  '@react-navigation',
  'expo',
  '@expo',
  'react-redux',
  'redux',
  '@redux-saga',
  '@miblanchard',
  '@wuba',
  'echarts',
  'zrender',
];

module.exports = {
  preset: 'jest-expo/android',
  setupFilesAfterEnv: ['<rootDir>/test/setup.ts'],
  roots: ['src', 'server', 'test'],
  testMatch: ['**/*.test.ts?(x)'],
  testTimeout: 60_000,
  openHandlesTimeout: 5000, // a toast that still shows goes by then
  moduleNameMapper: { '^build-settings$': '<rootDir>/settings/sample.json' },
  transformIgnorePatterns: [`node_modules/(?!(${babel.join('|')}))`],
};
