import 'react-native-gesture-handler/jestSetup';

jest.mock('react-native-worklets', () => require('react-native-worklets/src/mock'));
jest.mock('react-native-reanimated', () => require('react-native-reanimated/mock'));
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/netinfo', () => require('@react-native-community/netinfo/jest/netinfo-mock'));
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
// FlashList draws nothing until it has measured itself, which a test has no layout for.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: () => ({ x: 0, y: 0, width: 400, height: 900 }),
  measureFirstChildLayout: () => ({ x: 0, y: 0, width: 400, height: 900 }),
  measureItemLayout: () => ({ x: 0, y: 0, width: 400, height: 56 }),
}));
jest.mock('expo-secure-store', () => {
  const values = new Map<string, string>();
  return {
    getItemAsync: async (key: string) => values.get(key) ?? null,
    setItemAsync: async (key: string, value: string) => void values.set(key, value),
    deleteItemAsync: async (key: string) => void values.delete(key),
  };
});
// Lines are written a moment later, when the test may be over.
jest.mock('@/platform/logSink', () => ({
  logSink: { crashLog() {}, append() {}, addressOf: () => undefined, remove() {} },
}));
// These packages need their native halves as soon as they are loaded.
jest.mock('@/platform/callScreen', () => ({ callScreen: undefined }));
jest.mock('expo-notifications', () => ({ getPermissionsAsync: async () => ({ granted: false }) }));
jest.mock('expo-media-library', () => ({}));
jest.mock('expo-video', () => ({}));
jest.mock('@/platform/pushes', () => ({ pushes: { start() {}, show: async () => false } }));
jest.mock('@/platform/sounds', () => ({ loadSound: () => ({ play() {}, stop() {} }) }));
// Expo's own reads nothing without its native half. What tests upload stands in the address itself.
globalThis.fetch = async (address) => new Response(Buffer.from(String(address).split(',')[1] ?? '', 'base64'));
