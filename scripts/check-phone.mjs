// Runs React Native's code generator, makes the native projects in .cache/phone and looks in both, and in the libraries'
// native code, for what would fail only on a phone.
import { cpSync, existsSync, mkdirSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';

import { makeProjects } from './phoneProjects.mjs';
import { bin, run } from './run.mjs';

const ROOT = '.cache/phone';
/** What the code generator wrote for iOS. */
const GENERATED = '.cache/generated/build/generated/ios/ReactCodegen';
const problems = [];
const read = (path) => readFileSync(path, 'utf8');
const linked = async (...args) => JSON.parse((await run(bin('expo-modules-autolinking'), [...args, '--json'])).output);

/** Ends with what went wrong. */
function must({ code, output }) {
  if (code === 0) return;
  console.log(output);
  process.exit(1);
}

// Every phone build begins with it, and it stops at libraries that it can't read.
must(
  await run('node', [
    'node_modules/react-native/scripts/generate-codegen-artifacts.js',
    ...['-p', '.', '-t', 'all', '-o', '.cache/generated'],
  ]),
);
rmSync(ROOT, { recursive: true, force: true });
mkdirSync(ROOT, { recursive: true });
for (const name of ['package.json', 'app.config.ts', 'plugins']) cpSync(name, `${ROOT}/${name}`, { recursive: true });
symlinkSync('../../src', `${ROOT}/src`);
process.env.APP_BUILD_NUMBER = '27';
must(await makeProjects(ROOT));

/** What calls, shares and downloads need of the projects; the app's plugins and those of libraries put it there. */
const needs = {
  'android/app/src/main/AndroidManifest.xml': [
    /:configChanges="[^"]*\|fontScale\|density\|locale\|layoutDirection"/,
    /"io\.wazo\.callkeep\.VoiceConnectionService"[^>]+"phoneCall"/,
    /READ_MEDIA_VIDEO/,
    /BLUETOOTH_CONNECT/,
    /"android\.hardware\.telephony" android:required="false"/,
    /default_notification_icon" android:resource="@drawable/,
  ],
  'android/app/build.gradle': [/versionCode 27\b/],
  'ios/VelmoraTV/AppDelegate.swift': [
    /RNCallKeep\(\)\s+RNCallKeep\.setup\(.+\s+RNVoip\w+\.voipRegistration\(\)\s+return super/,
  ],
  'ios/VelmoraTV/VelmoraTV-Bridging-Header.h': [/"RNCallKeep\.h"/, /"RNVoipPushNotificationManager\.h"/],
  'ios/VelmoraTV.xcodeproj/project.pbxproj': [/CallPushes\.swift in Sources/, /ShareViewController\.swift in Sources/],
  'ios/VelmoraTV/Info.plist': [
    /<key>CFBundleVersion<\/key>\s*<string>27</,
    /<key>UIApplicationSceneManifest</,
    /<key>UIBackgroundModes<\/key>\s*<array>\s*<string>audio<\/string>\s*<string>voip<\/string>/,
    /<key>UIFileSharingEnabled<\/key>\s*<true\/>/,
  ],
  'ios/VelmoraTV/VelmoraTV.entitlements': [/<string>group\.com\.velmora\.app</],
  'ios/ShareExtension/ShareExtension.entitlements': [/<string>group\.com\.velmora\.app</],
};
for (const [path, patterns] of Object.entries(needs))
  for (const pattern of patterns) if (!pattern.test(read(`${ROOT}/${path}`))) problems.push(`${path} lacks ${pattern}`);

const knownViews = read(`${GENERATED}/RCTThirdPartyComponentsProvider.mm`);
const libraries = `${GENERATED}/react/renderer/components`;
for (const library of readdirSync(libraries)) {
  const helpers = read(`${libraries}/${library}/RCTComponentViewHelpers.h`);
  for (const [, view] of helpers.matchAll(/@protocol RCT(\w+)ViewProtocol/g))
    // Its library draws it on Android alone.
    if (!knownViews.includes(`@"${view}"`) && view !== 'RNGestureHandlerRootView')
      problems.push(`iPhones draw nothing for ${view}: its library's codegenConfig lacks ios.componentProvider`);
}

/** Where libraries bring their native code compiled: a patch of its source does nothing then. */
const compiled = { ios: 'prebuilds', android: 'local-maven-repo' };
const patches = readdirSync('patches')
  .filter((name) => name.endsWith('.patch'))
  .map((name) => read(`patches/${name}`))
  .join('');
for (const [platform, folder] of Object.entries(compiled)) {
  const { configuration } = await linked('resolve', '-p', platform);
  const patched = patches.matchAll(new RegExp(`^diff --git a/node_modules/(\\S+?)/${platform}/`, 'gm'));
  for (const name of new Set([...patched].map(([, library]) => library)))
    if (existsSync(`node_modules/${name}/${folder}`) && !configuration?.buildFromSource?.includes(name))
      problems.push(`The patch of ${name} needs a place in package.json: expo.autolinking.${platform}.buildFromSource`);
}

const { modules } = await linked('resolve', '-p', 'android');
for (const name of readdirSync('modules'))
  if (!modules.some(({ packageName }) => packageName === name)) problems.push(`modules/${name} isn't linked`);

const manifests = [`${ROOT}/android/app`, ...readdirSync('modules').map((name) => `modules/${name}/android`)]
  .map((folder) => `${folder}/src/main/AndroidManifest.xml`)
  .filter((path) => existsSync(path))
  .map(read)
  .join('');
for (const [, types] of manifests.matchAll(/:foregroundServiceType="([^"]+)"/g))
  for (const type of types.split('|')) {
    const right = `FOREGROUND_SERVICE_${type.replace(/[A-Z]/g, '_$&').toUpperCase()}`;
    if (!manifests.includes(`"android.permission.${right}"`)) problems.push(`A service of type ${type} needs ${right}`);
  }

const application = read(`${ROOT}/android/app/src/main/java/com/velmora/app/MainApplication.kt`);
const { dependencies } = await linked('react-native-config', '-p', 'android');
for (const { name, platforms } of Object.values(dependencies)) {
  const { sourceDir, packageInstance } = platforms.android ?? {};
  const files = sourceDir ? readdirSync(sourceDir, { recursive: true }) : [];
  for (const file of files.filter((path) => /^src\/.+\.(java|kt)$/.test(path))) {
    const code = read(`${sourceDir}/${file}`);
    const views = /class (\w+)[^{]*ReactPackage\b[^]*createViewManagers/.exec(code)?.[1];
    if (views && !`${packageInstance} ${application}`.includes(`${views}(`))
      problems.push(`${name}: nobody registers the views of ${views}`);
    const methods = [...code.matchAll(/@ReactMethod\b[^{]*?\b(\w+)\s*\(/g)].map(([, method]) => method);
    for (const method of methods.filter((method, index) => methods.indexOf(method) < index))
      problems.push(`${name}: React Native stops the app because ${file} offers ${method} twice`);
  }
}

for (const problem of problems) console.log(problem);
process.exitCode = problems.length ? 1 : 0;
