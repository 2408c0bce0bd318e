import { observer } from 'mobx-react-lite';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { loc } from '@/core/text/loc';
import {
  CustomizationSection,
  DetailedInventoryScreen,
  DetailedInventorySection,
  InventoryTaxonomy,
} from '@/features/economy';
import { useDependency } from '@/ui/hooks/useDependency';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import '../texts/stickerTexts';
import { OwnedStickersCell } from './OwnedStickersCell';

const OwnedStickersSection = observer(function OwnedStickersSection() {
  const { newestStickers } = useDependency(ScreenStoreTypes.Stickers);
  return (
    <DetailedInventorySection
      section={CustomizationSection.Owned}
      title={loc('stickers_owned_section')}
      data={newestStickers}
      renderItem={sticker => <OwnedStickersCell sticker={sticker} />}
      keyExtractor={({ stickerId }) => stickerId}
    />
  );
});

const items = { [CustomizationSection.Owned]: () => <OwnedStickersSection /> };

/** All stickers of the player. Whoever leaves has seen them. */
export default observer(function StickersScreen() {
  const { acknowledgeStickers } = useDependency(ScreenStoreTypes.Stickers);
  useMountEffect(() => InventoryTaxonomy.trackStickersScreenViewed());
  return <DetailedInventoryScreen items={items} onWillBlur={acknowledgeStickers} />;
});
