/*
 * Offers friends as opponents in three places: the rows and the cards for creating a game, and the
 * search for an opponent. `registerWaysToPlay` hands over builders, so texts and counts are read
 * when a builder runs and not at registration.
 */
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import {
  CreateGameItem,
  CreateGameOption,
  createGameCards,
  createGameRows,
  CreateGameTaxonomy,
  opponentSearch,
} from '@/features/games';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { SocialColors } from './featureColours';
import { SocialEntry } from './models/SocialEntry';
import { friendSearch } from './opponentSearch';
import './texts/friendsTexts';

/**
 * Looked up on each use, so importing this module does not require the service to exist yet.
 */
const navigationService = () => DependencyContainer.get(ServiceTypes.Navigation);

/** Friends, in all places that offer ways to play. */
export function registerWaysToPlay(): void {
  createGameRows.register(() => {
    // A count of 0 or undefined gives the text for nobody active; 3 goes both to `loc` and into
    // the text through `sprintf`.
    const { activeFriendsCount: count } = DependencyContainer.get(ScreenStoreTypes.CreateGame);
    return {
      optionType: CreateGameOption.Friends,
      image: Images.icon_create_friends,
      primaryLabel: loc('create_friends'),
      secondaryLabel: count
        ? sprintf(loc('friends_gamelist_actively_playing', { count }), count)
        : loc('friends_gamelist_nobody_active'),
      // Reports the count the row was built with, so the record matches the label the player saw.
      onPress() {
        void navigationService().navigate({ routeName: NavigationRouteName.AllFriends });
        CreateGameTaxonomy.trackFriendsCellPress(count);
      },
    };
  });
  createGameCards.register(() => ({
    item: CreateGameItem.playFriends,
    leftIconSrc: Images.icon_create_friends,
    title: loc('create_game_list_friends_title'),
    ctaText: loc('create_game_flow_improvement_action_button_go_to_friends'),
    background: SocialColors.card,
    // Leads to the Social screen, unlike the row, and tells it through `entry` where the player
    // came from.
    onPress: () =>
      void navigationService().navigate({
        routeName: NavigationRouteName.Social,
        params: { entry: SocialEntry.Fab },
      }),
  }));
  opponentSearch.register(friendSearch);
}
