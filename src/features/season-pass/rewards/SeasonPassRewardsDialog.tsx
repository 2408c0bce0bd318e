/*
 * Leads the player through a claim, one section at a time. A RewardSections object holds the claim
 * and the current section; the components observe it and tell it to advance, and it dismisses the
 * dialog after the last section. Goods covers the opening scene and the list of goods, while
 * tiles, frames, stickers and badges each have a page of their own. Taps, timers, the back key and
 * buttons can all ask to advance, so each request names the section it means.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { BadgeCompletionDialog } from '@/features/badges';
import { BoxPicture } from '@/features/rewards';
import { DialogTheme, DialogThemeContext, getDialogThemeContext } from '@/ui/dialog/standard/DialogTheme';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { OverlayPrimaryButton } from '@/ui/overlay/standard/overlayButtons';
import { StandardOverlayAnimation } from '@/ui/overlay/StandardOverlayAnimation';
import { BackButtonInterceptor, useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import { SeasonPassDialogTaxonomy } from '../taxonomy/words';
import { RewardCards } from './RewardCards';
import { RewardSections, SeasonPassRewardsSection as Section } from './RewardSections';
import { RewardsStage } from './RewardsStage';
import type { SeasonPassRewardResults } from './SeasonPassRewardResults';
import { headingOf } from './rewardTitles';
import { SeasonPassCelebratoryMomentAnimation } from './SeasonPassCelebratoryMomentAnimation';
import { SeasonPassProfileFrameRewardDialog } from './SeasonPassProfileFrameRewardDialog';
import { SeasonPassStickerRewardDialog } from './SeasonPassStickerRewardDialog';
import { SeasonPassTilesetRewardPage } from './SeasonPassTilesetRewardPage';
import { StandingScene } from './StandingScene';
import './texts/rewardTexts';

const theme = getDialogThemeContext(DialogTheme.Dark);

/** What the levels of the season have brought: all of it together, and then what can be worn or sent. */
export const SeasonPassRewardsDialog = observer(function SeasonPassRewardsDialog(props: SeasonPassRewardResults) {
  const controller = useDialogController();
  // Created once for the life of the dialog: the initialiser runs on the first render alone, so
  // later changes of the props do not reach it.
  const [sections] = useState(() => new RewardSections(props, () => controller?.dismiss()));
  // The start is asynchronous. Until it has read the claim, the stage shows without a scene or
  // cards.
  useMountEffect(() => {
    SeasonPassTaxonomy.trackDialogViewed(SeasonPassDialogTaxonomy.Rewards);
    void sections.start();
  });
  return (
    <DialogThemeContext value={theme}>
      <StandardOverlayAnimation style={styles.screen}>
        <BackButtonInterceptor handler={() => true} />
        <CurrentSection {...props} sections={sections} />
      </StandardOverlayAnimation>
    </DialogThemeContext>
  );
});

interface SectionProps extends SeasonPassRewardResults {
  sections: RewardSections;
}

const CurrentSection = observer(function CurrentSection(props: SectionProps) {
  const { currentSection, rewards } = props.sections;
  // Names the section of this render. A second press that comes before the next render names it
  // again, and advance ignores a section that is no longer current.
  const goOn = () => currentSection && props.sections.advance(currentSection);
  // Without rewards the value is undefined and leads to the default, so the cases may rely on
  // rewards being there.
  switch (rewards && currentSection) {
    case Section.TileStyles:
      return <SeasonPassTilesetRewardPage tilesetRewards={rewards!.tilesetRewards} onDismiss={goOn} />;
    case Section.ProfileFrames:
      return (
        <SeasonPassProfileFrameRewardDialog profileFramePackageModel={rewards!.profileFrameRewards} onDismiss={goOn} />
      );
    case Section.Stickers:
      return <SeasonPassStickerRewardDialog stickerRewards={rewards!.stickerRewards} onDismiss={goOn} />;
    case Section.Badges:
      // Needs at least one badge in the list and shows the first.
      return <BadgeCompletionDialog badge={rewards!.badgeRewards[0]!.badge} onPress={goOn} />;
    default:
      // Both the opening section and the goods come here, so Goods stays mounted between them and
      // its scene goes on instead of starting again.
      return <Goods {...props} />;
  }
});

/** Otto or the box comes first, and the goods stay with it. */
const Goods = observer(function Goods(props: SectionProps) {
  const { claimAllTiersFromTo, level = 0, mysteryBoxOpenAnimation, sections } = props;
  const { currentSection, rewards } = sections;
  const { rewardsWithoutBonus } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  // Set when Otto takes off, and only if the last claimed level is the last one without bonus, so
  // that the title does not give it away earlier.
  const [displayTopTierTitle, setDisplayTopTierTitle] = useState(false);
  // A single level counts from 0 and the scene from 1: level 4 becomes [5, 5].
  const [from, to] = claimAllTiersFromTo ?? [level + 1, level + 1];
  // The one switch between the two halves: it shows the cards and the button, opens the box and
  // puts the animation into its short form.
  const areShown = currentSection === Section.MysteryBoxContents;
  // Shared by a tap, the back key, the box's timer and the end of the animation. Once the goods
  // are shown it does nothing, so a stray tap cannot close them; before the start is done there is
  // no section to leave.
  const skip = () => {
    if (!areShown && currentSection) sections.advance(currentSection);
  };
  const goOn = () => sections.advance(Section.MysteryBoxContents);
  // Back does what the player could do by touch: it skips the opening, or goes on from the goods.
  useHardwareBack(() => {
    if (areShown) goOn();
    else skip();
    return true;
  });
  return (
    <RewardsStage
      {...headingOf(props, {
        isCollecting: currentSection === Section.CelebratoryMoment,
        isTopTier: displayTopTierTitle,
        goodsCount: areShown ? rewards!.goods.length : 0,
      })}
      onTap={skip}
      scene={
        currentSection &&
        (mysteryBoxOpenAnimation && !claimAllTiersFromTo ? (
          <OpeningBox assetName={mysteryBoxOpenAnimation} isOpen={areShown} onLanded={skip} />
        ) : (
          <SeasonPassCelebratoryMomentAnimation
            from={from}
            to={to}
            isShort={areShown}
            onFlyingUp={() => setDisplayTopTierTitle(to === rewardsWithoutBonus.length)}
            onAnimationFinished={skip}
          />
        ))
      }
    >
      {rewards && <RewardCards goods={rewards.goods} areShown={areShown} />}
      <View style={styles.button}>
        {areShown && <OverlayPrimaryButton keepOpenOnPress text={loc('season_pass_continue')} onPress={goOn} />}
      </View>
    </RewardsStage>
  );
});

interface OpeningBoxProps {
  assetName: string;
  /**
   * Turns true while the box is mounted, which changes its picture from the start to the open
   * phase.
   */
  isOpen: boolean;
  onLanded: () => unknown;
}

/** Milliseconds: the fall, and a breath before it opens. */
const kLanding = 1300;

const OpeningBox = ({ assetName, isOpen, onLanded }: OpeningBoxProps) => {
  // A tap may open the box before the timer ends, and the box stays mounted. The late call then
  // finds the goods shown or names a section that is past, so nothing is skipped twice.
  useMountEffect(() => {
    const timer = setTimeout(onLanded, kLanding);
    return () => clearTimeout(timer);
  });
  return (
    <StandingScene>
      <BoxPicture assetName={assetName} phase={isOpen ? 'open' : 'start'} style={styles.box} />
    </StandingScene>
  );
};

const styles = StyleSheet.create({
  screen: { width: '100%', height: '100%' },
  /** Its room is there before it: the water would rise. */
  button: { minHeight: 48 },
  box: { position: 'absolute', bottom: 0, alignSelf: 'center', width: 300, height: 300 },
});
