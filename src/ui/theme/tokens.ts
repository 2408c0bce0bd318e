/** Every value of the app's look. Lengths are in points, durations in milliseconds. */
import { MainColors, NeutralColors, semantic } from './colourTokens';
import { FontNames } from './fontTokens';

export * from './colourTokens';
export * from './featureColours';
export * from './fontTokens';

export const spacing = {
  scale: [4, 8, 12, 16, 20, 24, 32, 48],
  listSide: 12,
  cellSide: 16,
  dialogSide: 20,
  cardGap: 20,
  touchTarget: 44,
} as const;

/** Corners. A button's are half its height. */
export const radii = { chip: 8, dialog: 10, cell: 14, card: 16, panel: 18, board: 24 } as const;

/** How far a piece's darker back shows below its face. */
export const backs = {
  mark: 2,
  small: 3,
  medium: 4,
  large: 4,
  extraLarge: 5,
  card: 2,
  cardToActOn: 4,
  dialog: 5,
} as const;

/** A letter tile's parts as shares of its side. */
export const tileProportions = { back: 0.11, radius: 0.26, letterSize: 0.7, pointsSize: 0.24 } as const;

export const layout = {
  kNavigationHeaderHeight: 58,
  tabBarHeight: 58,
  kTabletSecondaryScreenWidth: 375,
  /** Two cards as wide as on a phone stand side by side. */
  kTabletWideScreenWidth: 738,
  kTabletGameboardSidePanelWidth: 375,
  fab: { size: 60, right: 16, aboveTabBar: 20 },
} as const;

/** None equals a size that screens pass as a number: a frame's size is found by its avatar's. */
export const AvatarSize = {
  XLarge: 112,
  Large: 68,
  MedLarge: 58,
  Medium: 52,
  Small: 46,
  XSmall: 38,
  XXSmall: 30,
  XXXSmall: 22,
} as const;

export const ProfileFrameSizes = {
  XLarge: 138,
  Large: 84,
  MedLarge: 72,
  Medium: 64,
  Small: 57,
  XSmall: 47,
  XXSmall: 37,
  XXXSmall: 27,
} as const satisfies Record<keyof typeof AvatarSize, number>;

const button = (
  height: number,
  minWidth: number,
  maxWidth: number,
  padding: number,
  shadowHeight: number,
  fontSize: number,
) =>
  ({
    height,
    lineHeight: height,
    minWidth,
    maxWidth,
    padding,
    shadowHeight,
    fontFamily: FontNames.museo700,
    fontSize,
  }) as const;

/** Standard buttons by kind and size. */
export const buttons = {
  text: {
    small: button(32, 64, 200, 14, 3, 15),
    medium: button(40, 96, 240, 18, 4, 17),
    large: button(48, 140, 300, 24, 4, 20),
    extraLarge: button(56, 180, 335, 28, 5, 24),
  },
  circle: {
    extraSmall: { height: 20, width: 20, shadowHeight: 2 },
    small: { height: 32, width: 32, shadowHeight: 3 },
    fab: { height: 60, width: 60, shadowHeight: 5 },
    multiSelect: { height: 34, width: 34, shadowHeight: 3 },
  },
  pill: { small: { height: 32, width: 48, shadowHeight: 3 } },
  kStandardButtonPressedScale: 0.96,
  kStandardButtonPressedOverlayOpacity: 0.14,
  kStandardButtonDisabledOpacity: 0.45,
  kStandardButtonTertiaryPressedOpacity: 0.5,
} as const;

export const ElevationStyles = {
  background: { elevation: 0, zIndex: 0 },
  card: { elevation: 1, zIndex: 1 },
  overlay: { elevation: 3, zIndex: 3 },
} as const;

const shadow = (shadowColor: string, height: number, shadowOpacity: number, shadowRadius: number) => ({
  shadowColor,
  shadowOffset: { width: 0, height },
  shadowOpacity,
  shadowRadius,
});

export const ShadowStyles = {
  background: { ...ElevationStyles.background },
  card: { ...ElevationStyles.card, ...shadow(MainColors.cardShadow, 0, 0.15, 2) },
  cardBottom: { ...ElevationStyles.card, ...shadow(MainColors.cardShadow, 1, 0.15, 1) },
  cardTop: { ...ElevationStyles.card, ...shadow(MainColors.cardShadow, -1, 0.15, 1) },
  clubs: { elevation: 2, ...shadow(NeutralColors.black, 2, 0.2, 6) },
  fab: { elevation: 5, ...shadow(NeutralColors.black, 5, 0.35, 3) },
  header: { ...ElevationStyles.overlay, ...shadow(NeutralColors.black, 3, 0.2, 5) },
  inGameEvents: { ...ElevationStyles.overlay, ...shadow(NeutralColors.black, 3, 0.4, 5) },
  navbar: { ...ElevationStyles.overlay, ...shadow(NeutralColors.black, -3, 0.2, 5) },
  tabletRightScreen: { ...ElevationStyles.overlay, ...shadow(NeutralColors.black, 3, 0.4, 5) },
  tooltip: { elevation: 6, ...shadow(NeutralColors.black, 2, 0.2, 5) },
} as const;

/** Values for the `boxShadow` style: a hard-edged back below the face, a light inside its top, blur only for what floats. */
export const boxShadows = {
  button: '0 4px 0 #114580, inset 0 2px 0 rgba(255,255,255,0.3)',
  buttonPressed: '0 1px 0 #114580',
  card: `0 2px 0 ${MainColors.cardBack}, 0 6px 14px rgba(44,33,70,0.08)`,
  cardToActOn: `0 4px 0 ${semantic.cardToActOnBack}, 0 10px 18px rgba(44,33,70,0.12)`,
  dialog: '0 5px 0 #C9CFE6, 0 18px 40px rgba(0,8,30,0.5)',
  /** Without a back, for those that have one of their own colour. */
  floating: '0 10px 18px rgba(0,8,30,0.35)',
  /** Below cards on the sign-in's stage. */
  sheet: '0 18px 40px rgba(0,8,30,0.28)',
  rewardButton: `0 4px 0 ${semantic.rewardBack}, inset 0 2px 0 rgba(255,255,255,0.4)`,
  /** Below the tabs' bar, and around a tablet's column on the side where the rest of the screen is. */
  tabBar: 'inset 0 2px 0 rgba(255,255,255,0.14), 0 -3px 12px rgba(44,33,70,0.3)',
  columnOnLeft: '6px 0 20px rgba(10,4,40,0.4)',
  columnOnRight: '-6px 0 20px rgba(10,4,40,0.4)',
  /** Inside a tray on paper, and inside one that is sunk into velvet. */
  segments: 'inset 0 2px 0 rgba(44,33,70,0.12)',
  tray: 'inset 0 2px 0 rgba(10,5,40,0.25)',
  tileRack: 'inset 0 3px 0 rgba(20,12,56,0.45)',
  tileLifted: '0 5px 0 #E5902F, 0 16px 14px rgba(44,33,70,0.32)',
} as const;

/** The same for what the edition colours: its `velvetBack` belongs below a card, its `deep` below a dialog. */
export const velvetShadows = {
  card: (back: string) => `0 4px 0 ${back}, 0 10px 18px rgba(44,33,70,0.28), inset 0 2px 0 rgba(255,255,255,0.16)`,
  plate: (back: string) => `0 3px 0 ${back}, inset 0 2px 0 rgba(255,255,255,0.3)`,
  raisedTab: (back: string) => `0 4px 0 ${back}, inset 0 2px 0 rgba(255,255,255,0.35)`,
  header: (back: string) => `0 4px 0 ${back}, 0 12px 24px rgba(10,2,50,0.35)`,
  pill: (back: string) => `0 4px 0 ${back}, inset 0 2px 0 rgba(255,255,255,0.16)`,
  dialog: (back: string) => `0 5px 0 ${back}, 0 18px 40px rgba(0,8,30,0.5)`,
} as const;

/** Control points of cubic Bézier curves; `CustomEasing` makes functions of them. */
export const bezierCurves = {
  easeOutBack: [0.34, 1.56, 0.64, 1],
  inOutCubic: [0.65, 0, 0.35, 1],
  inOutQuad: [0.45, 0, 0.55, 1],
  outCubic: [0.33, 1, 0.68, 1],
} as const;

/**
 * How things move. `easing` names a curve of `easings`; `overshoot` belongs to its `outBack`.
 * `stagger` is the time between one piece and the next.
 */
export const motion = {
  press: { duration: 100, easing: 'outQuad' },
  fade: { duration: 200, easing: 'linear' },
  dialogIn: { duration: 500, easing: 'outBack', overshoot: 2, fromScale: 0.5, fadeDuration: 350 },
  dialogOut: { duration: 200, easing: 'inQuad', toScale: 0.5 },
  reorder: { duration: 250, easing: 'inOutCubic' },
  tileLift: { duration: 120, easing: 'outCubic' },
  tileDrop: { duration: 180, easing: 'easeOutBack' },
  badgePop: { duration: 250, easing: 'easeOutBack' },
  coinFlight: { duration: 600, easing: 'inOutCubic', stagger: 40 },
  rewardPop: { duration: 300, easing: 'easeOutBack', stagger: 90 },
  barFill: { duration: 1000, easing: 'outBack', overshoot: 2 },
  /** Bursts outwards, then falls. */
  confetti: { duration: 1600, easing: 'outCubic' },
  /** Replaces every movement by a fade when the player asks for less motion; confetti is left out. */
  reducedMotion: { duration: 150 },
} as const;
