/*
 * Celebrates the event's last prize, the one for all stars. The event and its badge are settled on
 * the first render, while the box's picture is looked up in the package catalogue each time. Until
 * that picture is there a loading page stands in, for ten seconds at most; then the overlay opens
 * with whatever is known. A missing badge changes the message and leaves the box as the prize.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { getBoxTitle, getTierBoxImage } from '@/features/rewards';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { LoadingPageDialog } from '@/ui/loading/LoadingPageDialog';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { badgeIn } from '../models/intervalRewards';
import type { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import type { SoloChallengeSequence } from '../models/SoloChallengeSequence';
import { SoloChallengeRewardCenterComponent } from './SoloChallengeRewardCenterComponent';
import '../texts/soloChallengeTexts';
import { useBadgeCounts } from './useBadgeCounts';

/** How long the dialog waits for the catalogue, in milliseconds. After that the box has a picture that fits all. */
const kPatience = 10 * kSecondInMillis;

interface SoloChallengeMasteryCompleteDialogProps {
  soloChallengeMultiType: SoloChallengeMultiType;
  /** The event to celebrate, which may be over by now. The running one unless given. */
  event?: SoloChallengeSequence;
}

/** All stars of all ladders are earned. */
export const SoloChallengeMasteryCompleteDialog = observer(
  ({ event, soloChallengeMultiType }: SoloChallengeMasteryCompleteDialogProps) => {
    const common = DependencyContainer.get(DomainStoreTypes.SoloChallengeCommon);
    const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
    // Held from the first render on, so the celebration does not switch to another event that
    // starts while it is open.
    const [sequence] = useState(
      () => event ?? common.getStoreByMultiType(soloChallengeMultiType).currentChallengeSequence,
    );
    // The interval rewards are taken to be in rising order, so the last one is the prize for all
    // stars.
    const prize = sequence?.intervalRewards.at(-1);
    const [badge] = useState(() => badgeIn(prize));
    const countPress = useBadgeCounts(badge, soloChallengeMultiType, sequence);
    // Not held in state: the catalogue may arrive after the dialog has opened, and a later render
    // then finds the picture.
    const box = economyStore.getPackageModel(prize?.id ?? '')?.thumbnail_image;
    const [isPatient, setPatient] = useState(true);
    useMountEffect(() => {
      // The timer only ends the patience; a picture that comes earlier ends the wait by itself. It
      // is cleared on unmount, so that a closed dialog is not updated.
      const timer = setTimeout(() => setPatient(false), kPatience);
      return () => clearTimeout(timer);
    });
    // This early return has to stay below all the hooks, since React needs the same hooks in the
    // same order on each render. A box without a picture after the ten seconds passes through, and
    // `getBoxTitle` and `getTierBoxImage` then get `undefined`.
    if (!box && isPatient) return <LoadingPageDialog />;
    return (
      <StandardOverlay
        title={loc('lrm3_solo_series_mastery_complete_title')}
        message={sprintf(
          loc(
            badge
              ? 'lrm3_solo_series_mastery_complete_subtitle'
              : 'lrm3_solo_series_mastery_complete_subtitle_no_badge',
          ),
          getBoxTitle(box),
        )}
        middleContent={
          <SoloChallengeRewardCenterComponent
            backgroundImage={Images.image_overlay_SC_completed}
            badgeUrl={badge?.imageUrl}
            mysteryBoxAsset={getTierBoxImage(box, false)}
          />
        }
        animationOverrides={[kMiddleContentStandardScaleAnimation]}
        buttonText={loc('lrm3_solo_series_replay_see_rewards')}
        onPress={countPress}
      />
    );
  },
);
