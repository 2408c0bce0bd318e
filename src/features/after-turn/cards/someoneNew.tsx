/*
 * Offers suggested players one after another, each on a card that begins a game with them.
 * Building has a side effect: it moves `currentDiscoverIndex` in the store, so every call to the
 * builder uses up suggestions, even if its cards are never seen.
 */
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { DiscoverCellBackground, DiscoverUtils, MatchMakingCellTypes } from '@/features/discover';
import { NeutralColors, StandardGradientButtonColors } from '@/ui/theme/tokens';
import { AfterTurnColors } from '../featureColours';
import type { AfterTurnCard, AfterTurnCellProps } from '../slots';
import { AfterTurnBaseCell } from '../dialog/AfterTurnBaseCell';
import { AfterTurnCellType } from '../models/AfterTurnCellType';
import { buildUserData } from './buildUserData';
import { CellAvatar } from './CellAvatar';
import { beginGameWith, discoverUsersWithoutGame, type OpponentCellData } from './opponents';
import { paleButton } from './paleButton';

/** Each drawer goes on where the last one has ended. */
export function buildPlaySomeoneNewCellData(count: number): readonly OpponentCellData[] {
  const users = discoverUsersWithoutGame();
  // Must come before the remainders: a remainder by 0 is NaN, which would be stored as the index
  // and stay NaN from then on.
  if (users.length === 0) return [];
  const store = DependencyContainer.get(ScreenStoreTypes.AfterTurn);
  // The list may have become shorter since the index was stored, so it is brought back into range.
  const first = store.currentDiscoverIndex % users.length;
  // Turns the list so that it begins at `first`, then cuts it. With 5 users, an index of 4 and a
  // count of 3, the places are 4, 0 and 1, and the next index is (4 + 3) % 5 = 2. A count above 5
  // gives each user once, not twice.
  const chosen = [...users.slice(first), ...users.slice(0, first)].slice(0, count);
  store.currentDiscoverIndex = (first + chosen.length) % users.length;
  return chosen.map(user => ({
    cellType: AfterTurnCellType.PlaySomeoneNew,
    buttonText: loc('atux_button_text_start'),
    title: user.displayName,
    subtitle: DependencyContainer.get(DomainStoreTypes.Discover).getSubtitle(user),
    user: buildUserData(user),
  }));
}

const AfterTurnPlaySomeoneNewCell = ({ model, onRemoveItem }: AfterTurnCellProps) => (
  <AfterTurnBaseCell
    {...{ model, onRemoveItem }}
    stripeColor={AfterTurnColors.greyStripe}
    background={<DiscoverCellBackground cellType={MatchMakingCellTypes.Discover} style={StyleSheet.absoluteFill} />}
    titleStyle={styles.text}
    subtitleStyle={styles.text}
    buttonColors={button}
    pulseColor={NeutralColors.white}
  >
    <CellAvatar user={model.user} />
  </AfterTurnBaseCell>
);

const button = paleButton(StandardGradientButtonColors.Secondary.denim.shadowColor);
const styles = StyleSheet.create({ text: { color: NeutralColors.white } });

export default {
  build: buildPlaySomeoneNewCellData,
  leavesDrawer: true,
  press(cell) {
    // The cell holds a reduced copy of the user; where the suggestion came from is read from the
    // store's user, who may be missing.
    const user = DependencyContainer.get(DomainStoreTypes.User).getUser(cell.user.hubixId);
    return beginGameWith(cell, DiscoverUtils.getDiscoverBaseCreateType(user?.source_set));
  },
  Cell: AfterTurnPlaySomeoneNewCell,
} satisfies AfterTurnCard<OpponentCellData>;
