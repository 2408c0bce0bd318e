import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { SoloChallengeFeatureTaxonomy } from '@/features/solo-challenge';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import { SeasonPassDialogTaxonomy } from '../taxonomy/words';
import './texts/seasonHomeTexts';

/** Between two seasons: what a season is, and that goals go on. */
export function showRolloverNotice(): void {
  const { ftueSeen } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const word = ftueSeen ? SeasonPassDialogTaxonomy.RolloverNotice : SeasonPassDialogTaxonomy.RampNotice;
  SeasonPassTaxonomy.trackNullHudCellClick(word);
  SeasonPassTaxonomy.trackDialogViewed(word);
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc('season_pass_rollover_notice_title')}
      message={loc(ftueSeen ? 'season_pass_rollover_notice_message' : 'season_pass_rollover_notice_message_initial')}
      buttonText={loc('season_pass_rollover_notice_cta')}
      onPress={() => void showGoals()}
    />
  ));
}

export const showGoals = (): Promise<void> =>
  DependencyContainer.get(ScreenStoreTypes.PersonalGoals).showPersonalGoals(SoloChallengeFeatureTaxonomy.seasonpassHUD);
