import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { FadeInView, FadeOutView } from '@/ui/animation/fadeViews';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';
import { PillTooltip } from '@/ui/tooltip/bubbles/PillTooltip';
import { TilesTaxonomy } from '../TilesTaxonomy';
import { InventoryTooltipType } from '../stores/CustomTilesInventoryUIStore';

const messages: Readonly<Record<InventoryTooltipType, string>> = {
  [InventoryTooltipType.None]: '',
  [InventoryTooltipType.TopOff]: 'top_off_tutorial_message',
  [InventoryTooltipType.FeaturedTileFTUE]: 'lrm3_custom_tiles_featured_tile_ftue_message',
  [InventoryTooltipType.LearnHowToUnlock]: 'lrm3_custom_tiles_learn_how_to_unlock_message',
};

interface TutorialOptions {
  scrollTo?: string | undefined;
  /** The screen has no room for one. */
  isOff?: boolean;
}

/** What this visit explains. It counts as explained from then on. */
export function useTutorial({ scrollTo, isOff = false }: TutorialOptions): InventoryTooltipType {
  const inventory = DependencyContainer.get(ScreenStoreTypes.CustomTilesInventory);
  const [type] = useState(() => (isOff ? InventoryTooltipType.None : inventory.getInventoryTooltipType(scrollTo)));
  useEffect(() => {
    if (type === InventoryTooltipType.None) return undefined;
    if (type === InventoryTooltipType.FeaturedTileFTUE) TilesTaxonomy.trackFeaturedTileFTUEShown();
    inventory.setShowTutorialTooltip(true);
    return () => inventory.setShowTutorialTooltip(false);
  }, [inventory, type]);
  return type;
}

/** Explains the begun sets above it. A touch anywhere takes it away. */
export const TutorialTooltip = observer(function TutorialTooltip({ type }: { type: InventoryTooltipType }) {
  const inventory = DependencyContainer.get(ScreenStoreTypes.CustomTilesInventory);
  const { inProgressTilesets } = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  const [isLeaving, setLeaving] = useState(false);
  if (!inventory.showTutorialTooltip || inProgressTilesets.length === 0) return null;
  return (
    <FadeOutView isActive={isLeaving} callback={() => inventory.setShowTutorialTooltip(false)}>
      <FadeInView>
        <BetterTouchableOpacity activeOpacity={1} onPress={() => setLeaving(true)} style={styles.touchable}>
          <PillTooltip rounding="left" style={styles.pill} contentStyle={styles.content}>
            <Image source={Images.icon_caret_cell} resizeMode="contain" style={styles.arrow} />
            <FittingText style={styles.text}>{loc(messages[type])}</FittingText>
            <Image source={Images.icon_x_close_off} resizeMode="contain" style={styles.close} />
          </PillTooltip>
        </BetterTouchableOpacity>
      </FadeInView>
    </FadeOutView>
  );
});

const styles = StyleSheet.create({
  touchable: { marginTop: 12, marginLeft: 24, marginRight: -12 },
  pill: { minHeight: 56, paddingVertical: 8 },
  content: { gap: 12 },
  arrow: { width: 14, height: 20, tintColor: NeutralColors.white, transform: [{ rotate: '-90deg' }] },
  text: { ...Fonts.label2, flex: 1, color: NeutralColors.white },
  close: { width: 14, height: 14, tintColor: NeutralColors.white },
});
