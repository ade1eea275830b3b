// One zone for every machine, and one whose clocks change: in UTC half of all mistakes with dates stay hidden.
process.env.TZ = 'America/New_York';

const expoPreset = require('jest-expo/jest-preset');

// These publish untranspiled ESM behind the "react-native" export condition, so Babel must see them.
const transpile = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  'opentok-react-native',
  'expo(nent)?',
  '@expo(nent)?/.*',
  '@expo-google-fonts/.*',
  '@react-navigation/.*',
  'standard-navigation',
  '@shopify/flash-list',
  'react-redux',
  '@reduxjs/toolkit',
  'immer',
  'reselect',
  'redux',
  'redux-thunk',
].join('|');

/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo',
  // a first run transforms whole libraries within a test's time
  testTimeout: 30_000,
  setupFiles: ['<rootDir>/jest.setup.ts'],
  moduleNameMapper: {
    // axios' own build for Node: with Expo's fetch every real request fails in tests
    '^axios$': require.resolve('axios/dist/node/axios.cjs'),
    '^@/(.*)$': '<rootDir>/src/$1',
  },
  testMatch: ['<rootDir>/src/**/*.test.ts?(x)', '<rootDir>/standin/**/*.test.ts'],
  // the native projects that the checks make there have the app's own name
  modulePathIgnorePatterns: ['<rootDir>/.cache/'],
  transformIgnorePatterns: [`/node_modules/(?!(${transpile}))`, ...expoPreset.transformIgnorePatterns.slice(1)],
};
