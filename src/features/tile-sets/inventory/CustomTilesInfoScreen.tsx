/*
 * Shows two illustrated sections about tile styles and gives the header its settings action
 * through the navigation parameters.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { InventoryInfo } from '@/features/inventory';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { openTileSettings } from './openTileSettings';

/**
 * The names become part of the text keys: 'collect' leads to tile_styles_info_collect_title and
 * its subtitle. A new entry needs both texts.
 */
const sections = [
  ['collect', () => Images.header_tile_rewards],
  ['wear', () => Images.image_tiles_per_game],
] as const;

/** How players come by tile styles. */
export default observer(function CustomTilesInfoScreen() {
  const navigation = useNavigation();
  // The header lies outside this component, so its handler travels as a route parameter.
  useMountEffect(() => navigation.setParams({ customTilesSettingsButtonClicked: openTileSettings } as object));
  return (
    <InventoryInfo
      sections={sections.map(([name, image]) => ({
        title: loc(`tile_styles_info_${name}_title`),
        subtitle: loc(`tile_styles_info_${name}_subtitle`),
        image: image(),
      }))}
    />
  );
});
