/**
 * Colours for the phone dialogs; the last is 60 % opaque.
 */
export const PhoneCollectionColors = {
  dialogBorderColor: '#D0E9FF',
  placeholderTextColor: '#AEACAB',
  textInputUnderline: '#C2C1C0',
  welcomeMiddleContentBackground: '#2E3FF299',
} as const;
