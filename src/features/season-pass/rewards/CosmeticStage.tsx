import { LooksStage, type LooksStageProps } from '@/features/rewards/later';
import { RewardsStage } from './RewardsStage';

/** Something to wear or to send, over the season's water: each of it on a page of its own. */
export const CosmeticStage = <Item,>(props: Omit<LooksStageProps<Item>, 'Stage'>) => (
  <LooksStage {...props} Stage={RewardsStage} />
);
