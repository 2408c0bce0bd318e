import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import type { HeadsUpCardProps } from '@/features/games-list';
import { FadeInView } from '@/ui/animation/fadeViews';
import { TileWord } from '@/ui/controls/TileWord';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { HangingCard } from '@/ui/layout/HangingCard';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { SeasonPassUnsupportedVersionUpdateDialogContext } from '../models/UpdateDialogContext';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import { SeasonPassDialogTaxonomy } from '../taxonomy/words';
import { SeasonCard } from './SeasonCard';
import { SeasonPassHudCellNullState } from './SeasonPassHudCellNullState';
import { showGoals, showRolloverNotice } from './showRolloverNotice';
import './texts/seasonHomeTexts';
import { UpdateSign } from './UpdateSign';

/** Home's way to the season and its goals. */
export default observer(function SeasonPassHudCell(props: HeadsUpCardProps) {
  const store = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  useMountEffect(() => void countCard());
  if (!store.isMinimumVersionSupported()) {
    return (
      <SeasonPassHudCellNullState
        {...props}
        message={loc('season_pass_hud_unsupported_state_message')}
        note={loc('season_pass_hud_unsupported_state_note')}
        onPress={askForUpdate}
        after={<UpdateSign />}
      />
    );
  }
  const { runningSeason: season } = store;
  if (season) return <SeasonCard key={season.id} {...props} />;
  if (season === undefined)
    return (
      <HangingCard {...props} onPress={showGoals} style={styles.waiting}>
        <FadeInView animationConfig={{ delay: kSecondInMillis }}>
          <LoadingSpinner style={styles.spinner} />
        </FadeInView>
      </HangingCard>
    );
  return (
    <SeasonPassHudCellNullState
      {...props}
      message={loc('season_pass_hud_null_state_message')}
      note={loc('season_pass_hud_null_state_note')}
      onPress={showRolloverNotice}
      before={<TileWord word={loc('season_pass_hud_null_state_word')} tileSize={kTile} maxWidth={kWord} />}
    />
  );
});

const kTile = 31;
/** The word is a longer one in other languages. */
const kWord = 138;

const askForUpdate = () => {
  SeasonPassTaxonomy.trackNullHudCellClick(SeasonPassDialogTaxonomy.UnsupportedVersionDialog);
  const { GameList } = SeasonPassUnsupportedVersionUpdateDialogContext;
  return DependencyContainer.get(ScreenStoreTypes.SeasonPass).showUnsupportedVersionDialog(GameList);
};

/** How long a view of the card waits to be counted for the season. */
const kPatience = 5 * kSecondInMillis;

/** What players find in place of a season. Views of a season count with its ribbon. */
async function countCard(): Promise<void> {
  const store = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  if (store.currentSeasonPassChallenge?.numberOfLevels === 0) SeasonPassTaxonomy.trackMaxedOutStateNoLevelData();
  if (!store.isMinimumVersionSupported()) SeasonPassTaxonomy.trackUnsupportedVersionBannerViewed();
  const goals = DependencyContainer.get(DomainStoreTypes.PersonalGoals);
  await comesTrue(() => goals.hasHydratedChallenges, kPatience);
  if (!store.runningSeason) SeasonPassTaxonomy.trackHudCellView(false);
}

const styles = StyleSheet.create({
  waiting: { alignItems: 'center', justifyContent: 'center' },
  spinner: { width: 36, height: 36 },
});
