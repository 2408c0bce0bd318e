/** Devices take the fonts from the app's native part, where they are registered under the names of `FontNames`. */
export function registerFonts(): void {}
