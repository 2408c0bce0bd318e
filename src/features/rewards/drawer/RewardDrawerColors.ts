import { AppInfoService } from '@/core/build/AppInfoService';
import { editions, PrimaryColors } from '@/ui/theme/tokens';

const base = {
  contentsBackgroundGradientStart: '#A4348B',
  contentsBackgroundGradientMiddle: '#2EAFA8',
  contentsBackgroundGradientEnd: PrimaryColors.denim as string,
  headerGradientStart: PrimaryColors.denim as string,
  headerGradientEnd: '#5243A8',
  dailyGoalsCompletedText: '#b4e743',
  divider: '#30538E',
};

/** The drawer's colours in this edition. */
export function rewardDrawerColors(): typeof base {
  if (AppInfoService.isLorimo1()) {
    const { headerBackground } = editions.lrm1.MainColors;
    return {
      ...base,
      contentsBackgroundGradientStart: '#2a89ac',
      contentsBackgroundGradientMiddle: '#2eafa8',
      headerGradientStart: headerBackground,
      headerGradientEnd: headerBackground,
    };
  }
  if (!AppInfoService.isLorimo2()) return base;
  return {
    ...base,
    contentsBackgroundGradientStart: '#872270',
    contentsBackgroundGradientMiddle: '#9c62df',
    headerGradientStart: '#b24b96',
    headerGradientEnd: '#993dad',
  };
}
