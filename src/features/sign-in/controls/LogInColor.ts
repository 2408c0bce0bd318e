/** The colours of the sign-in screens alone. */
export const LogInColor = {
  halfTransparentWhite: 'rgba(255,255,255,0.5)',
} as const;
