import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { SeasonPassTheme, type SeasonThemeConfig } from '@/features/season-pass';
import { DialogTheme } from '@/ui/dialog/standard/DialogTheme';
import { StyleCache } from '@/ui/theme/StyleCache';
import { goalRowColours, type GoalRowColours } from '../cells/goalRowColours';
import { PglColors } from '../featureColours';

/** Everything that is coloured in what the goals show over the board. */
export interface BoardPanelColours extends GoalRowColours {
  /** Of the whole panel, from top to bottom. */
  readonly panel: readonly string[];
  readonly closeButton: DialogTheme;
}

const styles = new StyleCache((season: SeasonThemeConfig | undefined): BoardPanelColours => {
  const isLight = season?.theme === SeasonPassTheme.Light;
  const rows = goalRowColours(season);
  const gradient = season?.pglGameboardGradient;
  const plain = isLight ? rows.ground : [PglColors.gameboardDialogBackground];
  return {
    ...rows,
    panel: gradient ? [gradient.start, gradient.end] : plain,
    closeButton: isLight ? DialogTheme.Light : DialogTheme.Dark,
  };
});

/** Those of the season that runs. Observable. */
export const boardPanelColours = (): BoardPanelColours =>
  styles.getOrCreateStyle(DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.currentSeasonThemeConfig);
