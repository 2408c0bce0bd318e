import { when } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { HeadsUpCardProps } from '@/features/games-list';
import { TileWord } from '@/ui/controls/TileWord';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { HangingCard } from '@/ui/layout/HangingCard';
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
  const isKnown = useSeasonKnown();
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
  if (store.hasActiveChallenge) return <SeasonCard key={store.currentSeasonPassChallenge!.id} {...props} />;
  if (!isKnown)
    return (
      <HangingCard {...props} onPress={showGoals}>
        {null}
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

/** How long the card waits to hear which season runs now. */
const kPatience = 5 * kSecondInMillis;

/** A season that the device remembers may be over, and the next one still under way from the server. */
function useSeasonKnown(): boolean {
  const { hasListedPersonalChallenges } = DependencyContainer.get(DomainStoreTypes.Challenges);
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const [hasWaited, setWaited] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setWaited(true), kPatience);
    return () => clearTimeout(timer);
  }, []);
  return hasListedPersonalChallenges || !isOnline || hasWaited;
}

/** What players find in place of a season. Views of a season count with its ribbon. */
async function countCard(): Promise<void> {
  const store = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  if (store.currentSeasonPassChallenge?.numberOfLevels === 0) SeasonPassTaxonomy.trackMaxedOutStateNoLevelData();
  if (!store.isMinimumVersionSupported()) SeasonPassTaxonomy.trackUnsupportedVersionBannerViewed();
  const goals = DependencyContainer.get(DomainStoreTypes.PersonalGoals);
  await promiseWithTimeout(
    when(() => goals.hasHydratedChallenges),
    kPatience,
  );
  if (!store.hasActiveChallenge) SeasonPassTaxonomy.trackHudCellView(false);
}
