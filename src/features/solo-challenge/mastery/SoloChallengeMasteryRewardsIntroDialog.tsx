/*
 * Shows a dialog that tells the player how many stars the current sequence of one kind of ladder
 * has brought so far. The kind picks the store, the store gives the sequence, and its star sum
 * goes into the message.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import type { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import { StarArt } from './StarArt';
import './texts/masteryTexts';
import '../texts/soloChallengeTexts';

interface MasteryDialogProps {
  multiType: SoloChallengeMultiType;
}

/** Says what stars are good for, to players who have some. */
export const SoloChallengeMasteryRewardsIntroDialog = observer(({ multiType }: MasteryDialogProps) => {
  const { currentChallengeSequence } = DependencyContainer.get(
    DomainStoreTypes.SoloChallengeCommon,
  ).getStoreByMultiType(multiType);
  // Reading `masteryProgress` here, inside the observer, keeps the number current while the dialog
  // is open. Without a sequence it shows 0. The height of 80 equals the middle star's in
  // `StarArt`.
  return (
    <StandardDialog
      topOverflowContent={<StarArt />}
      topOverflowContentHeight={80}
      title={loc('solo_series_star_boxes_title')}
      message={sprintf(loc('solo_series_star_boxes_message'), currentChallengeSequence?.masteryProgress ?? 0)}
      buttonText={loc('lrm3_solo_series_great')}
    />
  );
});
