/** React Native's own name for `globalThis`, which React Native for Web still uses when an animation stops. */
Object.assign(globalThis, { global: globalThis });
