import type { ExpoConfig } from 'expo/config';

import { version } from './package.json';

const name = 'VelmoraTV';
/** The app's identifier in both shops; each kind of build (test, release) may have its own. */
const id = process.env.APP_ID ?? 'com.velmora.app';
/** Stores take a build only if its number is above that of the last. */
const build = process.env.APP_BUILD_NUMBER ?? '1';
if (!/^[1-9]\d*$/.test(build) || Number(build) > 2_100_000_000)
  throw new Error(`APP_BUILD_NUMBER must be a whole number from 1 to 2100000000, not "${build}"`);
/** Hosts of the web app: their links open the phone app. */
const linkHosts: string[] = (process.env.EXPO_PUBLIC_LINK_HOSTS ?? '').split(',').filter(Boolean);

const paper = '#f9f5f0';
const camera = `${name} uses the camera for video calls and for the photos and videos that you send.`;
const microphone = `${name} uses the microphone for calls and for the videos that you send.`;
const photos = `${name} opens your photos so that you can send them.`;

const config: ExpoConfig = {
  name,
  slug: 'velmora',
  scheme: 'connect',
  version,
  orientation: 'default',
  userInterfaceStyle: 'light',
  icon: './src/assets/app/icon.png',
  platforms: ['ios', 'android', 'web'],
  ios: {
    bundleIdentifier: id,
    buildNumber: build,
    supportsTablet: true,
    associatedDomains: linkHosts.map((host) => `applinks:${host}`),
    infoPlist: {
      UIBackgroundModes: ['audio', 'voip', 'remote-notification'],
      NSCameraUsageDescription: camera,
      NSMicrophoneUsageDescription: microphone,
      NSPhotoLibraryUsageDescription: photos,
      // Downloads lie in the app's documents, which "Files" shows with these.
      UIFileSharingEnabled: true,
      LSSupportsOpeningDocumentsInPlace: true,
    },
  },
  android: {
    package: id,
    versionCode: Number(build),
    adaptiveIcon: { foregroundImage: './src/assets/app/mark.png', backgroundColor: paper },
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    intentFilters: linkHosts.length
      ? [
          {
            action: 'VIEW',
            autoVerify: true,
            category: ['BROWSABLE', 'DEFAULT'],
            data: linkHosts.map((host) => ({ scheme: 'https', host })),
          },
        ]
      : [],
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    'expo-font',
    // Xcode 27 builds no app without scenes.
    ['expo-build-properties', { ios: { enableSceneSupport: true } }],
    ['expo-secure-store', { faceIDPermission: false }],
    ['expo-notifications', { icon: './src/assets/app/notice.png', color: '#053d39' }],
    ['expo-splash-screen', { image: './src/assets/app/mark.png', imageWidth: 240, backgroundColor: paper }],
    ['expo-image-picker', { cameraPermission: camera, microphonePermission: microphone, photosPermission: photos }],
    [
      'expo-media-library',
      { photosPermission: photos, savePhotosPermission: false, granularPermissions: ['photo', 'video'] },
    ],
    ['expo-audio', { microphonePermission: microphone }],
    ['expo-camera', { cameraPermission: camera, microphonePermission: microphone, recordAudioAndroid: true }],
    './plugins/withCallScreen.ts',
    'opentok-react-native',
    './plugins/withVideoViews.ts',
    [
      'expo-share-intent',
      {
        iosAppGroupIdentifier: `group.${id}`,
        iosActivationRules: {
          NSExtensionActivationSupportsText: true,
          NSExtensionActivationSupportsWebURLWithMaxCount: 1,
          NSExtensionActivationSupportsWebPageWithMaxCount: 1,
          NSExtensionActivationSupportsImageWithMaxCount: 100,
          NSExtensionActivationSupportsMovieWithMaxCount: 100,
        },
        androidIntentFilters: ['text/*', 'image/*', 'video/*'],
        androidMultiIntentFilters: ['image/*', 'video/*'],
      },
    ],
  ],
};

export default config;
