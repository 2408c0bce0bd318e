import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { SeasonPassDynamicHeroRewardImage } from '../sale/frame/SeasonPassDynamicHeroRewardImage';

/** What there is to win in the season that runs. Otto stands in where it brings no pictures. */
export const SeasonPicture = observer(function SeasonPicture() {
  const { currentSeasonPassChallenge: season } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  return season?.getAssetSourceByKey('image_rewards') ? (
    <SeasonPassDynamicHeroRewardImage />
  ) : (
    <Image source={Images.image_season_otto} resizeMode="contain" style={styles.otto} />
  );
});

const styles = StyleSheet.create({ otto: { width: 300, height: 200 } });
