import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import { type MysteryBoxModel, MysteryBoxRewardsDialog } from '@/features/rewards';
import type { SoloChallenge } from '../models/SoloChallenge';
import type { SoloChallengeSequence } from '../models/SoloChallengeSequence';
import {
  kSCMasteryRewardClaimType,
  kSCMasterySequenceRewardClaimType,
  kSCProgressionRewardClaimType,
} from '../models/soloConstants';
import type { LadderProgress } from './LadderProgress';
import '../mastery/texts/masteryTexts';
import '../texts/soloChallengeTexts';

/** The field that notes the latest box which has opened by itself. */
const markOf = (isMastery: boolean) =>
  isMastery ? 'lastClaimableIdMasteryRewardFlowShownFor' : 'lastClaimableIdProgressionRewardFlowShownFor';

/** The newest box that waits, and has not been offered on the ladder. Those that the player has opened elsewhere are gone. */
function getCurrentTierReward(progress: LadderProgress, isMastery: boolean): MysteryBoxModel | undefined {
  const { unclaimedMysteryBoxes } = DependencyContainer.get(DomainStoreTypes.MysteryBox);
  const latest = progress[markOf(isMastery)];
  const newestOf = (claimType: string) =>
    unclaimedMysteryBoxes.findLast(({ claimable }) => claimable.data.claim_type === claimType && claimable.id > latest);
  if (!isMastery) return newestOf(kSCProgressionRewardClaimType);
  return newestOf(kSCMasteryRewardClaimType) ?? newestOf(kSCMasterySequenceRewardClaimType);
}

/** In milliseconds. */
const kPatience = 2 * kSecondInMillis;

/** The server tells of a win before it tells of the box. Settles also where none comes: it may be open already. */
export const whenBoxIsThere = (progress: LadderProgress): Promise<boolean> =>
  comesTrue(() => getCurrentTierReward(progress, false) !== undefined, kPatience);

const kMostTiers = 5;

function subtitleFor(isMastery: boolean, ladder: SoloChallenge, sequence: SoloChallengeSequence): string {
  if (isMastery) {
    return sequence.isMasteryCompleted
      ? sprintf(loc('lrm3_solo_series_instant_claim_mastery_complete_subtitle'), sequence.masteryStarTotal)
      : loc('lrm3_solo_series_instant_claim_mastery_subtitle');
  }
  if (ladder.isChallengeCompleted) return loc('lrm3_solo_series_instant_claim_progression_complete_subtitle');
  const tier = ladder.lastCompletedProgressionTier;
  const isKnown = tier > 0 && tier <= kMostTiers;
  return isKnown ? loc(`lrm3_solo_series_instant_claim_progression_tier_${tier}_subtitle`) : '';
}

/** Opens the box that the player has just earned on the ladder, by bots or by stars. Nothing where there is none. */
export function getMysteryBoxRewardDialog(
  isMastery: boolean,
  ladder: SoloChallenge,
  sequence: SoloChallengeSequence,
  progress: LadderProgress,
) {
  const box = getCurrentTierReward(progress, isMastery);
  if (!box) return undefined;
  runInAction(() => (progress[markOf(isMastery)] = box.id));
  const subtitle = subtitleFor(isMastery, ladder, sequence);
  return () => (
    <MysteryBoxRewardsDialog
      mysteryBoxes={[box]}
      title={loc('lrm3_solo_series_celebration_title')}
      subtitle={subtitle}
      // Those dialogs open once the ladder stands still.
      suppressTileUnlockedDialog
    />
  );
}
