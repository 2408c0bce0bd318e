export const kWebBridgeStoreLogTag = 'WebBridgeStore';

export const WebMessageType = { Flow: 'flow', Request: 'request' } as const;

/** What a page says of itself. */
export const WebMessageFlowCommand = {
  /** It wants to be closed. */
  Close: 'close',
  /** It has everything that it shows. */
  LoadComplete: 'load_complete',
  /** It wants to hear of values of the app whenever they change. */
  Subscribe: 'subscribe',
} as const;

/** What a page asks of the app. */
export const WebMessageRequestCommand = {
  GetChallenge: 'get_challenge',
  GetUserAuth: 'get_user_auth',
  GetMysteryBoxType: 'get_mystery_box_type',
  GetUserCoins: 'get_user_coins',
  ShowPurchaseCoinPopup: 'show_purchase_coin_popup',
  GetOptimization: 'get_optimization',
  IsValidWord: 'is_valid_word',
  ShowAd: 'show_ad',
  ShowOrHideBannerAd: 'show_or_hide_banner_ad',
  PrecacheAd: 'precache_ad',
  CasualGameRecordProgess: 'casual_game_record_progess',
  BuyPowerup: 'buy_powerup',
  GetPackageCost: 'get_package_cost',
  SeenFTUE: 'seen_ftue',
  ShowInfoDialog: 'show_info_dialog',
  Log: 'log',
  Track: 'track',
  Share: 'share',
} as const;
export type WebMessageRequestCommand = (typeof WebMessageRequestCommand)[keyof typeof WebMessageRequestCommand];

/** The values of the app that a page can subscribe to. */
export const SubscriptionId = { UserCoin: 'user_coin' } as const;

/** What a page has sent: it may hold anything, also fields by which the page knows its own messages again. */
export interface WebMessage {
  readonly type?: unknown;
  readonly command?: unknown;
  readonly parameters?: unknown;
  /** Written by the app, whatever the page says. */
  readonly webViewId: string;
}

export interface WebMessageReply {
  readonly data?: unknown;
  /** The message that is answered, as it came. */
  readonly message: WebMessage;
  /** Whether the command is known and has succeeded. */
  readonly success: boolean;
}

/** The parameters of a message, of which nothing is known. */
export type WebParameters = Readonly<Record<string, unknown>>;
