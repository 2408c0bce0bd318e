import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { InventoryInfo } from '@/features/inventory';
import { Card } from '@/ui/controls/cards';
import { CheckBox } from '@/ui/controls/CheckBox';
import { useDependency } from '@/ui/hooks/useDependency';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, semantic } from '@/ui/theme/tokens';
import { TilesTaxonomy } from '../TilesTaxonomy';

const sections = [
  ['collect', () => Images.header_tile_rewards],
  ['wear', () => Images.image_tiles_per_game],
] as const;

/** How players come by tile styles, and whether they want to see any. */
export default observer(function CustomTilesInfoScreen() {
  return (
    <InventoryInfo
      sections={sections.map(([name, image]) => ({
        title: loc(`tile_styles_info_${name}_title`),
        subtitle: loc(`tile_styles_info_${name}_subtitle`),
        image: image(),
      }))}
    >
      <DisplaySwitch />
    </InventoryInfo>
  );
});

const DisplaySwitch = observer(function DisplaySwitch() {
  const customTilesStore = useDependency(DomainStoreTypes.CustomTiles);
  const change = (isWanted: boolean) => {
    TilesTaxonomy.trackSettingsButtonPressed();
    void customTilesStore.setDisplayToggle(isWanted);
  };
  return (
    <Card style={styles.card}>
      <View style={styles.texts}>
        <FittingText style={styles.name}>{loc('tile_styles_display')}</FittingText>
        <FittingText style={styles.explanation}>{loc('tile_styles_display_explanation')}</FittingText>
      </View>
      <CheckBox
        value={customTilesStore.isDisplayEnabled}
        accessibilityLabel={loc('tile_styles_display')}
        onValueChange={change}
      />
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 0, marginBottom: 12, padding: 16 },
  texts: { flex: 1 },
  name: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 22, color: semantic.text },
  explanation: { ...Fonts.label3, color: semantic.quietText },
});
