/** What the panel can change about a device. */
export type DeviceSettings = {
  /** The app, or the gallery of its controls in all their states. */
  readonly shows: 'app' | 'gallery';
  readonly model: Model;
  /** Tablets only: held upright. */
  readonly upright: boolean;
  readonly platform: 'ios' | 'android';
  readonly edition: 'lrm1' | 'lrm2' | 'lrm3';
  /** The installed version. The shop brings another one. */
  readonly appVersion: string;
  /** The current edition is installed beside this one. */
  readonly hasNewEdition: boolean;
  /** The apps through which players write to each other. */
  readonly hasMail: boolean;
  readonly hasMessages: boolean;
  readonly hasWhatsApp: boolean;
  /** The social network: whether its messenger is there, and the app may still read the player's data. */
  readonly hasMessenger: boolean;
  readonly isSocialAccessExpired: boolean;
  /** Off, address and password are plain fields of the profile. */
  readonly hasIdentityService: boolean;
  /** A language tag, as the system's settings hold it. */
  readonly language: string;
  readonly textSize: number;
  /** The system reads the screen aloud. */
  readonly hasReader: boolean;
  /** How many times as fast as on players' devices things move, and the bot thinks. */
  readonly pace: 1 | 3;
  readonly scheme: 'light' | 'dark';
  readonly online: boolean;
  readonly foreground: boolean;
  /** False after the player has closed the app. */
  readonly isRunning: boolean;
  /** The app's page in the system's settings lies over the app. */
  readonly isInSettings: boolean;
  /** The install-attribution service: switched off by the maker, or unable to start. */
  readonly attribution: 'on' | 'off' | 'fails';
  /** What the player has answered about tracking. Only who allows it lets apps know the id of the device for advertising. */
  readonly tracking: 'allowed' | 'refused' | 'restricted' | 'not asked';
  /** Whether the marketing-messages service accepts what it is told of players. */
  readonly takesAttributes: boolean;
  /** What the platform's shop makes of the player's card. A parent approves what is pending once payments are accepted. */
  readonly payments: 'accepted' | 'pending' | 'declined';
  /** Whether there are banners. */
  readonly hasBanner: boolean;
  /** Whether an ad is due before the player goes on. */
  readonly isPrestitialDue: boolean;
  /** What becomes of the films for a reward: none is there, one comes too late, or its end gets lost. */
  readonly films: 'ready' | 'none' | 'late' | 'refused' | 'endless';
  readonly offerwall: 'opens' | 'fails' | 'silent';
  /** The bots of the ladders lay no word. */
  readonly areBotsSilent: boolean;
  /** The player has put the app's widget on the home screen. */
  readonly hasWidget: boolean;
  /** Milliseconds by which the device's clock is ahead of this machine's. */
  readonly clockOffset: number;
};

/** Sizes in layout points; `top` and `bottom` are covered by the system's bars. */
export const models = {
  tiny: { title: 'Tiny', width: 320, height: 568, top: 20, bottom: 0 },
  small: { title: 'Small', width: 360, height: 640, top: 24, bottom: 0 },
  phone: { title: 'Phone', width: 390, height: 844, top: 47, bottom: 34 },
  large: { title: 'Large', width: 430, height: 932, top: 59, bottom: 34 },
  tablet: { title: 'Tablet', width: 1024, height: 768, top: 24, bottom: 20 },
  largeTablet: { title: 'Large tablet', width: 1180, height: 820, top: 24, bottom: 20 },
} as const;
export type Model = keyof typeof models;

export const isTablet = ({ model }: Pick<DeviceSettings, 'model'>): boolean => /tablet/i.test(model);

export const defaultSettings: DeviceSettings = {
  shows: 'app',
  model: 'phone',
  upright: false,
  platform: 'ios',
  edition: 'lrm3',
  appVersion: '5.12.3',
  hasNewEdition: false,
  hasMail: true,
  hasMessages: true,
  hasWhatsApp: true,
  hasMessenger: false,
  isSocialAccessExpired: false,
  hasIdentityService: true,
  language: 'en-US',
  textSize: 1,
  hasReader: false,
  pace: 1,
  scheme: 'light',
  online: true,
  foreground: true,
  isRunning: true,
  isInSettings: false,
  attribution: 'on',
  // Or each new phone would begin with the question.
  tracking: 'restricted',
  takesAttributes: true,
  payments: 'accepted',
  hasBanner: true,
  isPrestitialDue: false,
  films: 'ready',
  offerwall: 'opens',
  areBotsSilent: false,
  hasWidget: true,
  clockOffset: 0,
};

/** Fixed while an app runs: changing one of them starts it anew. */
export const needsRestart = (before: DeviceSettings, after: DeviceSettings): boolean =>
  before.platform !== after.platform ||
  before.edition !== after.edition ||
  before.appVersion !== after.appVersion ||
  before.textSize !== after.textSize ||
  before.attribution !== after.attribution ||
  isTablet(before) !== isTablet(after);

/** Where the player can leave the app. */
export const appStates = {
  front: { isRunning: true, foreground: true, isInSettings: false },
  back: { isRunning: true, foreground: false, isInSettings: false },
  closed: { isRunning: false, foreground: false, isInSettings: false },
} as const;

export function frameOf({ model, upright }: DeviceSettings) {
  const frame = models[model];
  return isTablet({ model }) && upright ? { ...frame, width: frame.height, height: frame.width } : frame;
}
