import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { Sound } from '@/core/sound/Sound';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { ClaimableItemModel } from '@/features/economy';
import type { MysteryBoxRewardsData } from '@/features/rewards';
import { FadeInView } from '@/ui/animation/fadeViews';
import { DialogTheme, DialogThemeContext, getDialogThemeContext } from '@/ui/dialog/standard/DialogTheme';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Gradient } from '@/ui/layout/Gradient';
import { OverlayPrimaryButton } from '@/ui/overlay/standard/overlayButtons';
import { StandardOverlayAnimation } from '@/ui/overlay/StandardOverlayAnimation';
import { FittingText } from '@/ui/platform/FittingText';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';
import { SeasonEndColors } from '../featureColours';
import type { PersonalDooberEventChallengeModel } from '../models/PersonalDooberEventChallengeModel';
import { Otto } from '../rewards/Otto';
import { RewardCards } from '../rewards/RewardCards';
import { RewardsStage } from '../rewards/RewardsStage';
import { StandingScene } from '../rewards/StandingScene';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import { SeasonPassDialogTaxonomy } from '../taxonomy/words';
import { goodsLeft } from './goodsLeft';
import '../rewards/texts/rewardTexts';
import './texts/turnTexts';

interface SeasonPassEndDialogProps {
  /** The season that is over. */
  season: PersonalDooberEventChallengeModel | null;
  /** What the player had left, and has been given. */
  mysteryBoxRewardsData?: MysteryBoxRewardsData | null | undefined;
  /** The same, while the server has yet to give it. */
  pendingMysteryBoxRewardsData?: MysteryBoxRewardsData | null | undefined;
  /** Where it came from. */
  claimables?: readonly ClaimableItemModel[] | null | undefined;
}

const theme = getDialogThemeContext(DialogTheme.Dark);

/** Milliseconds: the level comes first. */
const kUntilRewards = 1200;

/** From 1. Bonus levels count as the last regular one. */
const tierOf = (season: PersonalDooberEventChallengeModel | null): number | undefined =>
  season ? Math.min(season.level + 1, season.numberOfLevels) || undefined : undefined;

/** The season is over: how far the player has come, and what was collected for them. It stays as it opened. */
export function SeasonPassEndDialog(props: SeasonPassEndDialogProps) {
  const { claimables, mysteryBoxRewardsData, pendingMysteryBoxRewardsData, season } = props;
  const controller = useDialogController();
  const [areRewardsShown, showRewards] = useState(false);
  const [{ goods, level }] = useState(() => {
    const rewards = mysteryBoxRewardsData ?? pendingMysteryBoxRewardsData;
    return { goods: rewards ? goodsLeft(rewards, claimables ?? []) : [], level: tierOf(season) };
  });
  const close = () => void controller?.dismiss();
  useMountEffect(() => {
    SeasonPassTaxonomy.trackDialogViewed(SeasonPassDialogTaxonomy.EndOfSeason);
    void DependencyContainer.get(ServiceTypes.Sound).playSound(Sound.TierUpBurst);
    const timer = setTimeout(() => showRewards(true), kUntilRewards);
    return () => clearTimeout(timer);
  });
  useHardwareBack(() => {
    close();
    return true;
  });
  const isPending = !mysteryBoxRewardsData;
  return (
    <DialogThemeContext value={theme}>
      <StandardOverlayAnimation style={styles.screen}>
        <RewardsStage
          title={loc('season_pass_end_title')}
          subtitle={
            level === undefined
              ? loc('season_pass_end_description_unknown_tier')
              : sprintf(loc('season_pass_end_description'), level)
          }
          sky={
            <Gradient colors={SeasonEndColors.sky} locations={[0, 0.18, 0.38, 0.52]} style={StyleSheet.absoluteFill} />
          }
          water={SeasonEndColors.water}
          scene={
            <StandingScene>
              <Sun />
              <Otto isUp level={level} season={season} />
            </StandingScene>
          }
        >
          {goods.length > 0 && (
            <View>
              <FadeInView isActive={areRewardsShown}>
                <FittingText numberOfLines={2} style={styles.caption}>
                  {loc(isPending ? 'season_pass_end_season_rewards_more' : 'season_pass_end_season_rewards')}
                </FittingText>
              </FadeInView>
              <RewardCards goods={goods} areShown={areRewardsShown} />
            </View>
          )}
          <View />
          <OverlayPrimaryButton keepOpenOnPress text={loc('season_pass_continue')} onPress={close} />
        </RewardsStage>
      </StandardOverlayAnimation>
    </DialogThemeContext>
  );
}

const kSun = 330;

const Sun = () => (
  <View style={styles.sun}>
    <Gradient colors={SeasonEndColors.sun} locations={[0, 0.6]} style={styles.disc} />
  </View>
);

const styles = StyleSheet.create({
  screen: { width: '100%', height: '100%' },
  sun: { position: 'absolute', top: 43, left: '50%', width: kSun, height: kSun, marginLeft: -kSun / 2 },
  disc: {
    flex: 1,
    borderRadius: kSun / 2,
    boxShadow: `0 0 0 26px ${SeasonEndColors.halo}, 0 0 0 56px ${SeasonEndColors.outerHalo}`,
  },
  caption: { ...Fonts.label2, paddingHorizontal: 20, textAlign: 'center', color: NeutralColors.white },
});
