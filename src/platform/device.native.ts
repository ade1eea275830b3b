import * as Application from 'expo-application';
import * as Phone from 'expo-device';
import { Platform } from 'react-native';

import type { Device } from './device.types';

const types = { [Phone.DeviceType.PHONE]: 'Handset', [Phone.DeviceType.TABLET]: 'Tablet', [Phone.DeviceType.TV]: 'Tv' };

export const device: Device = {
  facts: async () => ({
    brand: Phone.brand,
    build_number: Application.nativeBuildVersion,
    device_id: Phone.modelId ?? Phone.designName,
    device_name: Phone.deviceName,
    manufacturer: Phone.manufacturer,
    max_memory: Platform.OS === 'android' ? await Phone.getMaxMemoryAsync().catch(() => null) : null,
    model: Phone.modelName,
    product: Phone.productName,
    readable_version: `${Application.nativeApplicationVersion}.${Application.nativeBuildVersion}`,
    system_version: Phone.osVersion,
    total_memory: Phone.totalMemory,
    type: (types as Record<number, string>)[Phone.deviceType ?? Phone.DeviceType.UNKNOWN] ?? 'unknown',
    carrier: null,
  }),
  isTouched: () => true,
  uniqueId: async () =>
    Platform.OS === 'android' ? Application.getAndroidId() : ((await Application.getIosIdForVendorAsync()) ?? ''),
};
