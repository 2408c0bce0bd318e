import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { SeasonThemeConfig } from '@/features/season-pass';
import { DialogTheme } from '@/ui/dialog/standard/DialogTheme';
import { HexOpacity, isLightColour } from '@/ui/theme/colourHelpers';
import { StyleCache } from '@/ui/theme/StyleCache';
import { MainColors, NeutralColors } from '@/ui/theme/tokens';
import { goalRowColours, type GoalRowColours } from '../cells/goalRowColours';
import { PglColors } from '../featureColours';

/** Everything that is coloured in what the goals show over the board. */
export interface BoardPanelColours extends GoalRowColours {
  readonly closeButton: DialogTheme;
}

const panels = new StyleCache((season: SeasonThemeConfig | undefined): BoardPanelColours => {
  const {
    pglGameboardGradient = { start: PglColors.gameboardDialogBackground, end: PglColors.gameboardDialogBackground },
  } = season ?? {};
  const isLight = isLightColour(pglGameboardGradient.start);
  return {
    // Over the board a season has another ground than in the list, and rows must be read on it.
    ...goalRowColours(season && { ...season, pglBackgroundGradient: pglGameboardGradient }),
    ground: [pglGameboardGradient.start, pglGameboardGradient.end],
    line: isLight ? MainColors.cellDivider : NeutralColors.white + HexOpacity(0.16),
    closeButton: isLight ? DialogTheme.Light : DialogTheme.Dark,
  };
});

/** Those of the season that runs. Observable. */
export const boardPanelColours = (): BoardPanelColours =>
  panels.getOrCreateStyle(DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.currentSeasonThemeConfig);
