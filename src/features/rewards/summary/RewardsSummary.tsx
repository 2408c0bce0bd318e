import { RewardsOverlay } from '../boxes/RewardsOverlay';
import {
  MysteryBoxRewardsConclusionPage,
  type MysteryBoxRewardsConclusionPageProps,
} from './MysteryBoxRewardsConclusionPage';

/** Rewards that are known already, over the whole screen: the content of a dialog. */
const RewardsSummary = (props: MysteryBoxRewardsConclusionPageProps) => (
  <RewardsOverlay>
    <MysteryBoxRewardsConclusionPage {...props} />
  </RewardsOverlay>
);
export default RewardsSummary;
