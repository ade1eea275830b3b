import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import {
  AndroidConfig,
  type ConfigPlugin,
  IOSConfig,
  withAndroidManifest,
  withAppDelegate,
  withDangerousMod,
  withPlugins,
} from 'expo/config-plugins';

const SERVICE = 'io.wazo.callkeep.VoiceConnectionService';

const TELEPHONE = 'android.hardware.telephony';

const PERMISSIONS = ['android.permission.FOREGROUND_SERVICE', 'android.permission.FOREGROUND_SERVICE_PHONE_CALL'];

/** Changes of the phone's settings for which Android would open the app's window anew, and with that end its calls. */
const CHANGES = ['fontScale', 'density', 'locale', 'layoutDirection'];

/** The service by which the phone shows the app's calls like its own. */
const withCallService: ConfigPlugin = (config) =>
  withAndroidManifest(AndroidConfig.Permissions.withPermissions(config, PERMISSIONS), (android) => {
    const window = AndroidConfig.Manifest.getMainActivityOrThrow(android.modResults).$;
    window['android:configChanges'] = [
      ...new Set([...(window['android:configChanges']?.split('|') ?? []), ...CHANGES]),
    ].join('|');
    // The right to call says by itself that a device must be able to telephone: shops would offer the app to few tablets.
    const features = (android.modResults.manifest['uses-feature'] ??= []);
    if (!features.some((feature) => feature.$['android:name'] === TELEPHONE))
      features.push({ $: { 'android:name': TELEPHONE, 'android:required': 'false' } });
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    application.service = (application.service ?? []).filter((service) => service.$['android:name'] !== SERVICE);
    application.service.push({
      $: {
        'android:name': SERVICE,
        'android:permission': 'android.permission.BIND_TELECOM_CONNECTION_SERVICE',
        'android:foregroundServiceType': 'phoneCall',
        'android:exported': 'true',
      },
      'intent-filter': [{ action: [{ $: { 'android:name': 'android.telecom.ConnectionService' } }] }],
    });
    return android;
  });

const withSwift: ConfigPlugin = (config) =>
  IOSConfig.XcodeProjectFile.withBuildSourceFile(config, {
    filePath: 'CallPushes.swift',
    contents: readFileSync(join(__dirname, 'CallPushes.swift'), 'utf8'),
    overwrite: true,
  });

/** What the Swift code uses of the two packages, which are written in Objective-C. */
const withHeaders: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'ios',
    (ios) => {
      const { platformProjectRoot, projectName = '' } = ios.modRequest;
      const path = join(platformProjectRoot, projectName, `${projectName}-Bridging-Header.h`);
      const missing = ['RNCallKeep.h', 'RNVoipPushNotificationManager.h']
        .map((header) => `#import "${header}"\n`)
        .filter((line) => !readFileSync(path, 'utf8').includes(line));
      writeFileSync(path, readFileSync(path, 'utf8') + missing.join(''));
      return ios;
    },
  ]);

const LAUNCHED = '    return super.application(application, didFinishLaunchingWithOptions: launchOptions)';
const REGISTER = `    _ = RNCallKeep()
    RNCallKeep.setup(["appName": "VelmoraTV"])
    RNVoipPushNotificationManager.voipRegistration()
`;

/** A call's push may start the app: it must be ready for it, and keep the user's answer, before its scripts run. */
const withRegistration: ConfigPlugin = (config) =>
  withAppDelegate(config, (ios) => {
    const { contents } = ios.modResults;
    if (!contents.includes(LAUNCHED)) throw new Error('The app delegate has changed: calls could not be announced.');
    if (!contents.includes(REGISTER)) ios.modResults.contents = contents.replace(LAUNCHED, REGISTER + LAUNCHED);
    return ios;
  });

/** Calls on the phone's own call screen, also while the app isn't running. */
const withCallScreen: ConfigPlugin = (config) =>
  withPlugins(config, [withCallService, withSwift, withHeaders, withRegistration]);

export default withCallScreen;
