/** What the button of a message does. */
export const InboxMessageType = { Deeplink: 'deeplink', Iap: 'iap', Reward: 'reward' } as const;
export type InboxMessageType = (typeof InboxMessageType)[keyof typeof InboxMessageType];

/** The analytics call the tabs so, too. */
export const TabbedInboxScreenTab = { Featured: 'featured_tab', Messages: 'messages_tab' } as const;
export type TabbedInboxScreenTab = (typeof TabbedInboxScreenTab)[keyof typeof TabbedInboxScreenTab];

/** Pictures that come with the app. */
export const InboxMessageImageKey = {
  FlashSoloChallengeThumbnail: 'flash_sc_thumbnail',
  QPEThumbnail: 'qpe_thumbnail',
  StreaksThumbnail: 'streaks_thumbnail',
  WordWheelThumbnail: 'word_wheel_thumbnail',
} as const;
export type InboxMessageImageKey = (typeof InboxMessageImageKey)[keyof typeof InboxMessageImageKey];

/** A message's picture can be a tile: its set's id follows. */
export const kInboxTilesetPrefix = 'Tileset:';
