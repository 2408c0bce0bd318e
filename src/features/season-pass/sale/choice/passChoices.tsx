/*
 * Gives the page of passes its title for each occasion and passes the other props on. At a
 * season's start and from the banner the title tells the time left; after a claim it names the
 * level.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { durationText } from '@/core/text/durationText';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { SeasonLevelReward } from '@/features/challenges';
import { PassChoice, type PassChoiceProps } from './PassChoice';

/**
 * Two of the dialogs below are this one component, so a change here reaches both.
 */
const LengthOfSeason = observer(function LengthOfSeason(props: PassChoiceProps) {
  const { timeLeftInCurrentSeason } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const time = durationText(timeLeftInCurrentSeason, { units: 1, long: true });
  return <PassChoice {...props} title={sprintf(loc('season_pass_choice_title'), time)} />;
});

/** With a season's start. */
export const SeasonPassBundleStartDialog = LengthOfSeason;
/** From the banner above the path, and from other places that lead to the VIP side. */
export const SeasonPassBundleUpgradeBannerDialog = LengthOfSeason;

/** After a claim. */
export const SeasonPassBundleUpsellDialog = observer(function SeasonPassBundleUpsellDialog({
  levelReward,
  ...props
}: PassChoiceProps & { levelReward: SeasonLevelReward }) {
  // Levels count from 0, so level 4 is announced as 5.
  return <PassChoice {...props} title={sprintf(loc('season_pass_choice_title_level'), levelReward.level + 1)} />;
});
