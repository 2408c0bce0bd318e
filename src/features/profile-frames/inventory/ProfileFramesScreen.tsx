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
import { OwnedProfileFrameCell } from './OwnedProfileFrameCell';

const OwnedProfileFramesSection = observer(function OwnedProfileFramesSection() {
  const { ownedProfileFrames } = useDependency(ScreenStoreTypes.ProfileFrames);
  return (
    <DetailedInventorySection
      section={CustomizationSection.Owned}
      title={loc('profile_frames_owned_section')}
      data={ownedProfileFrames}
      renderItem={product => <OwnedProfileFrameCell product={product} />}
      keyExtractor={({ product_identifier }) => product_identifier}
    />
  );
});

const items = { [CustomizationSection.Owned]: () => <OwnedProfileFramesSection /> };

/** All frames of the player. Whoever leaves has seen them. */
export default observer(function ProfileFramesScreen() {
  const { acknowledgeFrames } = useDependency(ScreenStoreTypes.ProfileFrames);
  useMountEffect(() => InventoryTaxonomy.trackProfileFramesScreenViewed());
  return <DetailedInventoryScreen items={items} onWillBlur={acknowledgeFrames} />;
});
