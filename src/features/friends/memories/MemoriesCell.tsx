/*
 * Shows the current memory as a card with the photos of both players, a title and a figure, and
 * opens the dialog on a press. The card reads the memory and the players from the stores while
 * rendering, so as an observer it follows their changes. The dialog's code and texts are loaded on
 * the first press, and the stores are asked again after that wait, before anything is shown.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { loadedWithTexts } from '@/core/text/translations';
import { GameListTaxonomy } from '@/features/games-list';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FittingText } from '@/ui/platform/FittingText';
import { boxShadows, FontNames, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import { kMemoriesCellHeight } from './kMemoriesCellHeight';
import { MemoriesBackgroundGradient, MemoriesScreen } from './MemoriesBackgroundGradient';
import { MemoriesPolaroid } from './MemoriesPolaroid';
import { memoryWords } from './memoryWords';
import './texts/memoryTexts';

async function openMemory(): Promise<void> {
  const memoriesStore = DependencyContainer.get(DomainStoreTypes.Memories);
  // Kept from before the wait, so that the check after loading can tell whether the store still
  // holds the very same object.
  const { currentMemories } = memoriesStore;
  GameListTaxonomy.trackMemoriesCellClicked(currentMemories);
  const { MemoriesDialog } = await loadedWithTexts(import('./MemoriesDialog'));
  // Another device, or the next player, may have been quicker.
  if (memoriesStore.currentMemories !== currentMemories || !memoriesStore.shouldShowMemories()) return;
  // The dialog gets no props: it reads the current memory itself, which the check above has just
  // confirmed.
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <MemoriesDialog />);
}

/** An old friend, on home. */
export default observer(function MemoriesCell() {
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const { currentMemories: memory } = DependencyContainer.get(DomainStoreTypes.Memories);
  const { loggedInUser } = userStore;
  const friend = userStore.getUser(memory.user_id);
  const { id } = memory;
  // An effect event sees the latest memory without being a dependency of the effect. The view is
  // therefore counted again for a new id, but not when other parts of the same memory change. An
  // empty id counts nothing.
  const countView = useEffectEvent(() => {
    if (id) GameListTaxonomy.trackMemoriesCellShownOnGameList(memory);
  });
  useEffect(() => countView(), [id]);
  // Both players are needed for the photos. This return has to stay below the hooks, which must
  // run in the same order on every render.
  if (!friend || !loggedInUser) return null;
  return (
    <BetterTouchableOpacity accessibilityRole="button" onPress={() => void openMemory()} style={styles.card}>
      <MemoriesBackgroundGradient screen={MemoriesScreen.Cell} />
      <View style={styles.photosPlace}>
        <MemoriesPolaroid currentUser={loggedInUser} opponent={friend} style={styles.photos} />
      </View>
      <View style={styles.texts}>
        <FittingText numberOfLines={2} minimumFontScale={0.7} style={styles.title}>
          {sprintf(loc('memories_cell_title'), friend.displayName)}
        </FittingText>
        <FittingText numberOfLines={1} minimumFontScale={0.7} style={styles.figure}>
          {`${numberText(memory.rivalry_stat)} ${memoryWords(memory.memory_type).badgeLabel}`}
        </FittingText>
      </View>
    </BetterTouchableOpacity>
  );
});

/**
 * A transform shrinks what is drawn but not the room it takes in the layout, so the styles below
 * correct that room by hand.
 */
const kPhotoScale = 0.46;
const photos = { width: 304, height: 206 };

/**
 * The place for the photos measures 304 × 0.46 = 139.84 by 206 × 0.46 = 94.76 points. Scaling
 * works from the centre and would leave 304 × 0.54 / 2 = 82.08 points empty on the left, and 55.62
 * at the top. The negative margins are exactly these amounts, so the small photos fill their place
 * from its top left corner. Changing the scale or the size of the photos keeps this right, as
 * everything is derived from the two constants.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: kMemoriesCellHeight,
    marginTop: spacing.cardGap,
    marginHorizontal: spacing.listSide,
    paddingLeft: 8,
    paddingRight: 14,
    borderRadius: radii.card,
    overflow: 'hidden',
    boxShadow: boxShadows.card,
  },
  photosPlace: { width: photos.width * kPhotoScale, height: photos.height * kPhotoScale },
  photos: {
    ...photos,
    marginLeft: (photos.width * (kPhotoScale - 1)) / 2,
    marginTop: (photos.height * (kPhotoScale - 1)) / 2,
    transform: [{ scale: kPhotoScale }],
  },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: FontNames.museo700, fontSize: 20, lineHeight: 24, color: NeutralColors.white },
  figure: { fontFamily: FontNames.museo500, fontSize: 17, lineHeight: 22, color: NeutralColors.white },
});
