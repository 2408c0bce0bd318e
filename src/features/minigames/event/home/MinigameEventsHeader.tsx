import { loc } from '@/core/text/loc';
import { GameSectionHeader } from '@/features/games-list/later';
import { observer } from 'mobx-react-lite';
import { MinigameEventsThemeColors } from '../../featureColours';
import '../texts/minigameEventTexts';

/** Above the events that the player can play now. */
export default observer(function MinigameEventsHeader() {
  return (
    <GameSectionHeader
      showStripe
      stripeColor={MinigameEventsThemeColors.stripeColor}
      title={loc('minigame_events_gamelist_header')}
    />
  );
});
