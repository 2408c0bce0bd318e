/*
 * Puts the full list of friends into the shared friends screen, which swaps it for search results
 * when the store has some.
 */
import { observer } from 'mobx-react-lite';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { belowBanner } from '@/shell/headers/BelowBanner';
import '../texts/friendsTexts';
import { AllFriendsList } from '../lists/friendLists';
import { FriendsScreen } from './FriendsScreen';

/** Every friend, by name. */
const AllFriendsScreen = observer(function AllFriendsScreen() {
  // Passed on whole: FriendsScreen reads the search state from it and reports typing to it.
  // Without a headerLeft the way back is shown.
  const store = DependencyContainer.get(ScreenStoreTypes.AllFriends);
  return (
    <FriendsScreen
      name="AllFriendsScreen"
      title={loc('lrm3_social_all_friends_button')}
      store={store}
      fromScreen={Taxonomy.friends}
    >
      <AllFriendsList />
    </FriendsScreen>
  );
});

export default belowBanner(AllFriendsScreen);
