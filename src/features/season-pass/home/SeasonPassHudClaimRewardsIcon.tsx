import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { SeasonPassTheme } from '../models/SeasonTheme';
import SeasonPassRewardThumbnail from '../path/SeasonPassRewardThumbnail';
import { RewardRays } from '../path/rewards/RewardRays';

/** The best reward that waits, in a burst of light. */
export const SeasonPassHudClaimRewardsIcon = observer(function SeasonPassHudClaimRewardsIcon() {
  const { bestUnclaimedReward, currentSeasonThemeConfig } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const { isOnGameList } = DependencyContainer.get(ServiceTypes.Navigation);
  const { appState } = DependencyContainer.get(DomainStoreTypes.AppLifeCycle);
  const isSeen = isOnGameList && appState === ApplicationState.Active;
  return (
    <View style={styles.icon}>
      <View style={styles.rays}>
        {isSeen && <RewardRays isFaint={currentSeasonThemeConfig?.theme === SeasonPassTheme.Light} radius={kRays} />}
      </View>
      {bestUnclaimedReward ? (
        <SeasonPassRewardThumbnail
          hideAdditionalRewards
          hideCount
          reward={bestUnclaimedReward}
          rawImageScale={kScale}
        />
      ) : (
        <Image source={Images.mystery_box_bronze_03} resizeMode="contain" style={styles.box} />
      )}
    </View>
  );
});

const kRays = 44;
const kSize = 50;
/** Pictures of rewards are 66 points high. */
const kScale = kSize / 66;

const styles = StyleSheet.create({
  icon: { alignItems: 'center', justifyContent: 'center', width: 58, height: kSize },
  rays: { ...StyleSheet.absoluteFill, margin: -8 },
  box: { width: kSize, height: kSize },
});
