import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { InventoryInfo } from '@/features/inventory';

const sections = [
  ['crowd', () => Images.image_profile_frames_crowd],
  ['achievement', () => Images.image_profile_frames_achievement],
  ['more', () => Images.image_profile_frames_more],
] as const;

/** How players come by frames. */
export default observer(function ProfileFramesInfoScreen() {
  return (
    <InventoryInfo
      sections={sections.map(([name, image]) => ({
        title: loc(`profile_frames_how_it_works_${name}_title`),
        subtitle: loc(`profile_frames_how_it_works_${name}_subtitle`),
        image: image(),
      }))}
    />
  );
});
