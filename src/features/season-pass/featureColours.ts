import { AccentColors, NeutralColors, semantic } from '@/ui/theme/tokens';

/** Colours of the season by their role. Its own theme goes before them. */
export const SeasonPassColor = {
  // The path and its two tracks
  listBackground: '#362c78',
  listDivider: '#ffffff80',
  columnFree: '#002941',
  columnVip: '#480404',
  borderColor: '#9bc3ff',
  cellHighlight: NeutralColors.white,
  themeColor: '#8831aa',
  defaultThemeColor: '#8831aa',
  selectorBadge: '#ee4630',
  gradientFreeStart: '#e76969',
  gradientFreeEnd: '#fea15e',
  gradientFreeLockStart: '#fea274',
  gradientFreeLockMiddle: '#fd656e',
  gradientFreeLockEnd: '#bc3f5d',
  gradientFreeRefillStart: '#fff4a8',
  gradientFreeRefillEnd: '#ffeea4',
  gradientVipStart: '#f4ab07',
  gradientVipEnd: '#fbfa00',
  gradientVipLockStart: '#fbf301',
  gradientVipLockMiddle: '#fcd631',
  gradientVipLockEnd: '#d47709',
  lockShadowColor: '#5f0707',
  unlockVipBackgroundColor: '#600084',
  vipBonusTagTextColor: '#480404',
  vipDefaultDialogBorderColor: NeutralColors.denimTint,
  bonusFooterBorderStart: '#eccf67',
  bonusFooterBorderEnd: '#d5a727',

  // Rewards
  rewardCellUnlocked: NeutralColors.white,
  rewardCellLocked: '#00000080',
  rewardCellClaimed: '#ffffff33',
  rewardCellTooltip: '#00000080',
  rewardClaimButton: '#00b3ff',
  rewardFrameFree: '#d081f2',
  rewardFrameVip: '#e9ca5b',
  rewardFramePanel: NeutralColors.white,
  tooltipBackgroundDefault: NeutralColors.white,
  tooltipTextDefault: NeutralColors.black,

  // Points and levels
  progressBar: '#726ca0',
  progressBarFillStart: AccentColors.mandarin,
  progressBarFillEnd: AccentColors.verdigris,
  headerProgressBarBackground: '#00000099',
  playerProgressBarColor: '#28b3d1ff',
  playerLevelText: '#823022',
  playerNextLevelText: '#474747',
  celebratoryMomentIconText: '#823022',
  sliderPositiveText: '#ffffffb3',

  // The pass for sale
  purchaseDialogDetailsColor: '#171717',
  purchaseDialogPreviewCell: '#e8e8e8aa',
  passBundleUpsellBorder: '#fce902',

  // Days in a row
  dailyGoalsStreaksDarkText: '#151515',
  dailyGoalsStreaksProgressBarStartingColor: '#FFA526',
  dailyGoalsStreaksProgressBarMiddleColor: '#FD843C',
  dailyGoalsStreaksProgressBarEndColor: '#FB6F47',
  dailyGoalsStreaksProgressBarCurrentSegmentBorderColor: 'rgb(252, 214, 49)',
  dailyGoalsStreaksProgressBarExpiringSegmentColor: 'rgb(238,70,48)',
  dailyGoalsStreaksProgressBarIncompleteSegmentColorBlack: 'rgba(0,0,0,0.3)',
  dailyGoalsStreaksProgressBarIncompleteSegmentColorWhite: 'rgba(255,255,255,0.3)',

  // Goals while a season runs
  pglBackgroundGradientStart: NeutralColors.white,
  pglBackgroundGradientEnd: NeutralColors.white,
  pglRadialProgressContainerBackgroundDarkTheme: '#0000004d',
  pglRadialProgressContainerBackgroundLightTheme: '#00000033',
  gameboardReminderBackgroundDarkTheme: '#00000033',
  gameboardReminderBackgroundLightTheme: '#0000000d',
  premiumGoalCellBorderGradientStart: 'rgb(255,255,213)',
  premiumGoalCellBorderGradientEnd: 'rgb(252,255,29)',
  premiumGoalTag: '#FFEB10',
  premiumGoalTagBorderGradientStart: '#FFFFFC',
  premiumGoalTagBorderGradientEnd: '#FBFF10',
  premiumGoalTagShadow: 'rgb(239,156,32)',
  premiumGoalTagText: 'rgb(72,4,4)',
  premiumHeaderOverlayLineGradientStart: '#FFFFD5',
  premiumHeaderOverlayLineGradientEnd: '#FCFF1D',
} as const;
/** The path through the levels, where the season's theme says nothing else. */
export const SeasonPathColors = {
  line: ['#FFB347', '#F9743F'],
  lineAhead: '#FFFFFF47',
  lineAheadLight: '#2C21461F',
  glow: '#FFAA28B3',
  onGold: '#5A2A06',
  onSea: NeutralColors.white,
  /** Behind the VIP side. */
  vipOnSand: '#FFC23C42',
  vipInSea: '#35267EB3',
  vipInLightSea: '#FFD98A38',
  vipText: '#7A4306',
  vipTextInSea: '#FFDC8C',
  vipPanel: ['#FFF3CF', '#FFE6A6'],
  /** Rewards to claim: their panels, their backs and the light around them. */
  vipToClaim: ['#FFDA7C', '#FFB935'],
  freeToClaim: ['#FFF6DD', '#FFE4AE'],
  vipToClaimBack: '#B5650C',
  freeToClaimBack: '#E5902F',
  toClaimGlow: '#FFBE3C5C',
  /** Behind rewards that the player has had. */
  claimed: '#785A3C1C',
  claimedMark: '#2F9A4A',
  /** The disc with the next exclusive reward. */
  peek: ['#6F5EC9', '#43368F'],
  peekBack: '#1C1448',
  /** Players beside a board. */
  ownSeat: ['#FFF8E4', '#FFE6AE'],
  otherSeat: '#140A464D',
  /** Rewards that are still under water, and levels without one. */
  inSea: '#FFFFFF24',
  inSeaRing: '#FFFFFF33',
  noReward: '#785A3C1C',
} as const;
/** The season is over: its sun goes down. */
export const SeasonEndColors = {
  sky: ['#2A2060', '#55287C', '#B5376B', '#F0793F'],
  sun: ['#FFE79A', '#FFB04A'],
  halo: '#FFD67833',
  outerHalo: '#FFC86E21',
  water: { start: '#1A74B6', end: '#2A2060' },
} as const;

/** Offers of the VIP side. */
export const SeasonSaleColors = {
  goods: '#FFF4D8',
  goodsRing: '#FFDC9A',
  /** Around the banner above the path, and the pass that the season recommends. */
  gold: semantic.reward,
  goldBack: '#C9831A',
  goldPanel: ['#FFFDF6', '#FFF1CD'],
  panelBack: '#9FB7DC',
  banner: ['#43368F', '#2A2060'],
  bannerBack: '#1C1448',
  bannerText: '#E4DEFB',
} as const;
