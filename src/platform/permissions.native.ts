import { Camera } from 'expo-camera';
import { getPermissionsAsync, requestPermissionsAsync } from 'expo-notifications';
import { Linking, PermissionsAndroid, Platform } from 'react-native';

import type { DevicePermissions, PermissionKind } from './permissions.types';

type Answer = { granted: boolean; canAskAgain: boolean };

const questions: Record<PermissionKind, { get: () => Promise<Answer>; request: () => Promise<Answer> }> = {
  camera: { get: Camera.getCameraPermissionsAsync, request: Camera.requestCameraPermissionsAsync },
  microphone: { get: Camera.getMicrophonePermissionsAsync, request: Camera.requestMicrophonePermissionsAsync },
  notifications: {
    get: getPermissionsAsync,
    request: () => requestPermissionsAsync({ ios: { allowAlert: true, allowSound: true } }),
  },
};

/** Before, the app had it without a question. */
const ANDROID_12 = 31;

const statusOf = ({ granted, canAskAgain }: Answer) => (granted ? 'granted' : canAskAgain ? 'denied' : 'blocked');

export const devicePermissions: DevicePermissions = {
  status: async (kind) => statusOf(await questions[kind].get()),
  request: async (kind) => statusOf(await questions[kind].request()),
  requestHeadsets: async () =>
    Platform.OS === 'android' && Platform.Version >= ANDROID_12
      ? PermissionsAndroid.request('android.permission.BLUETOOTH_CONNECT')
      : undefined,
  openSettings() {
    void Linking.openSettings();
    return true;
  },
};
