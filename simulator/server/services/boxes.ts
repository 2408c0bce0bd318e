/*
 * Lets the panel hand mystery boxes to a chosen player and decide how claims of them end.
 */
import { boxAssetNames } from '@/features/rewards/boxes/boxProducts';
import { claimFate, claimFates } from '../boxes';
import { boxPackageId } from '../catalogue';
import { playerCalled } from '../players';
import { purseOf, tellPurse } from '../purses';
import { action, choice, memory, service } from '../service';

/**
 * Player and box are picked by separate switches and remembered here until one of the giving
 * switches is used.
 */
const gift = memory(() => ({ to: 'Maya', box: 'mystery_box_bronze_01' as string }));

const give = (boxes: readonly string[]): void => {
  const player = playerCalled(gift.now.to);
  if (!player) return;
  // Each box becomes a gift promised in the purse, to be claimed later. The purse is told once,
  // after the last of them.
  for (const box of boxes) purseOf(player).promise('gift', boxPackageId(box));
  tellPurse(player);
};

export default service({
  title: 'Mystery boxes',
  switches: {
    'Box for': choice(
      ['Maya', 'Greta', 'Leo', 'Hana', 'Rosa', 'Noor'],
      () => gift.now.to,
      to => (gift.now.to = to),
    ),
    Box: choice(
      boxAssetNames,
      () => gift.now.box,
      box => (gift.now.box = box),
    ),
    'Give it': action(() => give([gift.now.box])),
    'Give three': action(() => give(['mystery_box_bronze_02', 'mystery_box_silver_05', 'mystery_box_gold_06'])),
    'A claim': choice(
      claimFates,
      () => claimFate.now,
      fate => (claimFate.now = fate),
    ),
  },
});
