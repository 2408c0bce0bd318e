import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { Card } from '@/ui/controls/cards';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, semantic } from '@/ui/theme/tokens';

/** Says that the player has switched tile styles off, and why nothing here shows in games. */
export const TilesDisabledTooltip = observer(function TilesDisabledTooltip() {
  const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  if (customTilesStore.isDisplayEnabled) return null;
  return (
    <Card style={styles.card}>
      <FittingText style={styles.text}>{loc('tile_styles_are_off')}</FittingText>
      <StandardPrimaryButton buttonSize="small" onPress={() => void customTilesStore.setDisplayToggle(true)}>
        {loc('tile_styles_turn_on')}
      </StandardPrimaryButton>
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 12, padding: 16 },
  text: { ...Fonts.label2, flex: 1, color: semantic.text },
});
