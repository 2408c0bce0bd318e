/** Whether a player has opted out of the mails of one edition. */
export const IEmailOptOutStatus = { Disabled: 0, Enabled: 1 } as const;
export type IEmailOptOutStatus = (typeof IEmailOptOutStatus)[keyof typeof IEmailOptOutStatus];
