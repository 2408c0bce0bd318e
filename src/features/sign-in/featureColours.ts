/** The sign-in. */
export const LogInColor = {
  halfTransparentWhite: '#FFFFFF80',
  outline: '#FFFFFF99',
  outlineGround: '#FFFFFF1A',
  note: '#E4E2FA',
  disabledButton: '#DCD6EC',
} as const;
