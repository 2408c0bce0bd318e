/*
 * Draws the season's reward picture in a box that keeps its 300 by 200 even when there is no
 * season or picture, so the layout around it does not jump.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

/** What the season gives, on one picture. Where its pass takes the ads away, the picture says so. */
export const SeasonPassDynamicHeroRewardImage = observer(function SeasonPassDynamicHeroRewardImage() {
  const { currentSeasonPassChallenge: season, isPremiumAdsFreeEnabled } = DependencyContainer.get(
    DomainStoreTypes.SeasonPass,
  );
  const adsFreeSource = isPremiumAdsFreeEnabled ? season?.getAssetSourceByKey('image_rewards_ads_free') : undefined;
  // A season without an ads-free picture falls back to the general one; without either, nothing is
  // drawn in the box.
  const imageSource = adsFreeSource ?? season?.getAssetSourceByKey('image_rewards');
  return (
    <View style={styles.box}>
      {imageSource && <Image source={imageSource} resizeMode="contain" style={styles.picture} />}
    </View>
  );
});

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', width: 300, height: 200 },
  picture: { width: '100%', height: '100%' },
});
