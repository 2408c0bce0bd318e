/** The font families by role, under the names that the font files are registered with. */
export const FontNames = {
  museo300: 'MuseoSansRounded-300',
  museo500: 'MuseoSansRounded-500',
  museo700: 'MuseoSansRounded-700',
  museo900: 'MuseoSansRounded-900',
  helvetica: 'HelveticaNeue-Medium',
  helveticaBold: 'HelveticaNeue-Bold',
  sfPro: 'SFProText-Medium',
  tile: 'LRM2Tiles-Small',
} as const;

/** The weight of Gabarito behind each family. Screens choose a family and set no weight of their own. */
export const fontWeights = {
  museo300: 400,
  museo500: 500,
  museo700: 700,
  museo900: 900,
  helvetica: 600,
  helveticaBold: 800,
  sfPro: 500,
  tile: 800,
} as const satisfies Record<keyof typeof FontNames, number>;

/** The standard text styles. Reading text is 300; names, scores and buttons are 700. */
export const Fonts = {
  body: { fontFamily: FontNames.museo300, fontSize: 19, lineHeight: 25 },
  header1: { fontFamily: FontNames.museo300, fontSize: 25, lineHeight: 30 },
  header2: { fontFamily: FontNames.museo500, fontSize: 15, lineHeight: 19 },
  label1: { fontFamily: FontNames.museo300, fontSize: 22, lineHeight: 27 },
  label2: { fontFamily: FontNames.museo300, fontSize: 16, lineHeight: 21 },
  label3: { fontFamily: FontNames.museo300, fontSize: 14, lineHeight: 18 },
  label4: { fontFamily: FontNames.museo700, fontSize: 25, lineHeight: 29 },
  label5: { fontFamily: FontNames.museo700, fontSize: 38, lineHeight: 42 },
  label6: { fontFamily: FontNames.museo500, fontSize: 13, lineHeight: 17 },
  largeCta: { fontFamily: FontNames.museo500, fontSize: 22, lineHeight: 27 },
  smallCta: { fontFamily: FontNames.museo500, fontSize: 15, lineHeight: 19 },
  smallCtaBold: { fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 19 },
  superscript1: { fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20 },
} as const;
