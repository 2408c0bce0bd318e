export const LogServiceLevel = {
  Debug: 'debug',
  Error: 'error',
  Info: 'info',
  Warning: 'warning',
} as const;

export type LogServiceLevel = (typeof LogServiceLevel)[keyof typeof LogServiceLevel];
