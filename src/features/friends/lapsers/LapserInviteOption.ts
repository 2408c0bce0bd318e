/** The ways to bring an old friend back. */
export const LapserInviteOption = {
  Email: 'Email',
  Messenger: 'Messenger',
  /** The system's sheet. */
  NativeOS: 'NativeOS',
  SMS: 'SMS',
  WhatsApp: 'Whatsapp',
} as const;
export type LapserInviteOption = (typeof LapserInviteOption)[keyof typeof LapserInviteOption];
