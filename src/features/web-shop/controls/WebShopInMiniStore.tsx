import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardTertiaryButton } from '@/ui/buttons/StandardTertiaryButton';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { MercovaTaxonomy } from '../MercovaTaxonomy';
import '../texts/webShopTexts';

/** The way from the small store for coins to the web shop. */
export default function WebShopInMiniStore() {
  const mercovaStore = DependencyContainer.get(DomainStoreTypes.Mercova);
  useMountEffect(() => MercovaTaxonomy.trackMiniStoreView());
  const open = () => {
    MercovaTaxonomy.trackMiniStoreClick();
    void mercovaStore.openMercova();
  };
  return (
    <View style={styles.row}>
      <StandardTertiaryButton buttonSize="small" onPress={open}>
        {loc('mercova_ministore_cta')}
      </StandardTertiaryButton>
    </View>
  );
}

const styles = StyleSheet.create({ row: { alignItems: 'center', paddingVertical: 6 } });
