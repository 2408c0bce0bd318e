/** The kinds of analytics records. */
export const TrackMethod = {
  associate: 'associate',
  auth: 'auth',
  count: 'count',
  encryptAssociate: 'encryptAssociate',
  messageClick: 'messageClick',
  milestone: 'milestone',
  session: 'session',
} as const;

export type TrackMethod = (typeof TrackMethod)[keyof typeof TrackMethod];
