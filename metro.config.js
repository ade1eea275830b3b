const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Build settings are written into the compiled files, which the cache would keep from a build with other settings.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = `${config.cacheVersion ?? ''}${JSON.stringify(settings.sort())}`;

config.resolver.assetExts.push('woff2');

// Animated would bring React Native's long lists into the start of the web app, only to offer animated versions of them.
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' && /\/components\/Animated(Flat|Section)List$/.test(name)
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

module.exports = config;
