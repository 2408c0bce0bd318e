/*
 * Picks one of three texts to explain a refused request. Being offline outranks having too many
 * games, and that outranks the cooldown: offline with the maximum reached shows the offline text.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';
import '../texts/hubTexts';

/** Why the player cannot ask for a game now. */
export const GuildsRequestGameTooltip = observer(function GuildsRequestGameTooltip() {
  const { requestGameCooldownString } = DependencyContainer.get(DomainStoreTypes.Guilds).gameRequests;
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  // The game store is looked up with find, so it may be missing; isAtMaxGames is then undefined
  // and the choice falls to the cooldown text.
  const isAtMaxGames = DependencyContainer.find(DomainStoreTypes.Game)?.isAtMaxGames;
  const wait = sprintf(loc('guilds_request_cooldown_tooltip'), requestGameCooldownString);
  const reason = isAtMaxGames ? loc('guilds_request_max_game_tooltip') : wait;
  return (
    <FittingText adjustsFontSizeToFit={false} style={styles.text}>
      {isOnline ? reason : loc('guilds_request_offline_tooltip')}
    </FittingText>
  );
});

const styles = StyleSheet.create({ text: { ...Fonts.body, color: NeutralColors.quillInk, textAlign: 'center' } });
