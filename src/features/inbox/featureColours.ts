import { NeutralColors } from '@/ui/theme/tokens';

/** The line that says how long a message still stands. */
export const InboxColors = {
  expiry: NeutralColors.downFeather,
  expiryEdge: '#E6DFF0',
  warning: '#FDEEF0',
  warningEdge: '#F6D5DA',
  warningText: '#B01E35',
  /** The tabs lie in it, on the header. */
  tray: '#140A4659',
  message: '#4A4063',
} as const;
