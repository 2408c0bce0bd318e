import { observer } from 'mobx-react-lite';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { SeasonPassStandardDialog } from '../sale/frame/SeasonPassStandardDialog';
import { useDialogSeason } from '../sale/frame/useDialogSeason';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import { SeasonPassDialogTaxonomy } from '../taxonomy/words';
import { SeasonPicture } from './SeasonPicture';
import './texts/turnTexts';

const { EndingSoon } = SeasonPassDialogTaxonomy;

/** Opens the path at what waits there. */
function openPath(): void {
  SeasonPassTaxonomy.trackDialogClick(EndingSoon, 'check_it_out');
  const screens = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const { currentHighlightedLevel: level } = screens;
  void screens.showScreenWithSeasonPassTab(level < 0 ? undefined : { scrollToLevel: level });
}

/** The season's last days. */
export const SeasonPassEndingSoonDialog = observer(function SeasonPassEndingSoonDialog() {
  const season = useDialogSeason();
  useMountEffect(() => SeasonPassTaxonomy.trackDialogViewed(EndingSoon));
  return (
    <SeasonPassStandardDialog
      seasonOverride={season ?? undefined}
      showHeader
      showCountdown
      showClose
      showCTA
      title={loc('season_pass_ending_soon_title')}
      message={loc('season_pass_ending_soon_description')}
      ctaText={loc('season_pass_ending_soon_cta')}
      onCTAPress={openPath}
    >
      <SeasonPicture />
    </SeasonPassStandardDialog>
  );
});
