import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { Card } from '@/ui/controls/cards';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FontNames, NeutralColors, semantic } from '@/ui/theme/tokens';
import { MercovaTaxonomy } from '../MercovaTaxonomy';
import '../texts/webShopTexts';

/** The way from the store to the web shop. */
export default observer(function WebShopCard() {
  const mercovaStore = DependencyContainer.get(DomainStoreTypes.Mercova);
  useMountEffect(() => MercovaTaxonomy.trackStoreTabView());
  const open = () => {
    MercovaTaxonomy.trackStoreTabClick();
    void mercovaStore.openMercova();
  };
  return (
    <Card style={styles.card}>
      <Image source={Images.pack_coins_xlarge} resizeMode="contain" style={styles.picture} />
      <View style={styles.texts}>
        <Text role="heading" style={styles.title}>
          {loc('mercova_store_card_title')}
        </Text>
        <Text style={styles.message}>{loc('mercova_store_card_message')}</Text>
      </View>
      <StandardPrimaryButton buttonSize="small" disableUpperCasing onPress={open}>
        {loc('mercova_store_card_cta')}
      </StandardPrimaryButton>
    </Card>
  );
});

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 10,
    width: '100%',
    maxWidth: 450,
    marginTop: 0,
    paddingHorizontal: 14,
  },
  picture: { width: 68, height: 62 },
  texts: { flex: 1 },
  title: { fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 22, color: NeutralColors.quillInk },
  message: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 20, color: semantic.quietText },
});
