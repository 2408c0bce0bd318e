/**
 * Bundles the app with React Native's default Metro settings, but turns `@/ui/x` into an absolute
 * path below `src/` before the usual resolution.
 */
const { join } = require('node:path');
const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');

/** `@/ui/…` names a file below `src/`. */
const resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name.startsWith('@/') ? join(__dirname, 'src', name.slice(2)) : name, platform);

module.exports = mergeConfig(getDefaultConfig(__dirname), { resolver: { resolveRequest } });
