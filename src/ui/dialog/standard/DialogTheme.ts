import { createContext } from 'react';
import { AccentColors, ColorPalette, semantic, StandardGradientButtonColors } from '../../theme/tokens';

export enum DialogTheme {
  Dark = 'dark',
  Light = 'light',
}

const { DialogBlueButton, DialogGrayText, DialogWhiteButton, DialogWhiteText } = ColorPalette;

/** What the texts and buttons of a dialog are drawn in. */
export interface DialogThemeRecord {
  readonly theme: DialogTheme;
  readonly bannerTextColor: string;
  readonly buttonColor: string;
  /** The darker edge under a filled button's face. */
  readonly buttonBackColor: string;
  readonly buttonTextColor: string;
  readonly buttonTextColorAndroidDisabled: string;
  readonly textColor: string;
}

/** Dark ink on white paper. */
const light: DialogThemeRecord = {
  theme: DialogTheme.Light,
  bannerTextColor: DialogWhiteText,
  buttonColor: DialogBlueButton,
  buttonBackColor: StandardGradientButtonColors.Primary.denim.shadowColor,
  buttonTextColor: DialogWhiteText,
  buttonTextColorAndroidDisabled: DialogWhiteText,
  textColor: DialogGrayText,
};

/** White on a picture or on velvet. */
const dark: DialogThemeRecord = {
  theme: DialogTheme.Dark,
  bannerTextColor: DialogWhiteText,
  buttonColor: DialogWhiteButton,
  buttonBackColor: semantic.whiteButtonBack,
  buttonTextColor: DialogBlueButton,
  buttonTextColorAndroidDisabled: AccentColors.navy,
  textColor: DialogWhiteText,
};

export const getDialogThemeContext = (theme?: DialogTheme): DialogThemeRecord =>
  theme === DialogTheme.Dark ? dark : light;

export const DialogThemeContext = createContext(light);
