/*
 * Registers the debug dialogs for rewards, and passes on the calendar's menu section. Each group
 * names a module to import and, for each title, how to render from that module once it is loaded,
 * so the dialogs' code isn't pulled in by this registration. Groups whose dialogs go through
 * several steps say so in their options.
 */
import { delegatedDebugDialogs, registerDebugDialogs } from '@/debug/tools/debugDialogs';
import { boxContents } from '../experimentDefaults';

export { DebugMenuSectionDailyLoginBonus } from './DebugMenuSectionDailyLoginBonus';

// The contents come from the same table as the asset name, so the preview shows what is listed for
// that box.
registerDebugDialogs(() => import('../boxes/MysteryBoxPreviewDialog'), {
  'Mystery Box Preview': ({ MysteryBoxPreviewDialog }) => (
    <MysteryBoxPreviewDialog assetName="mystery_box_gold_06" rewards={boxContents.mystery_box_gold_06.roll_preview} />
  ),
});
registerDebugDialogs(
  () => import('./boxSamples'),
  {
    'Reward Flow without Mystery Box': ({ KnownRewards }) => <KnownRewards />,
    'Reward Granting with MB': ({ Granting }) => <Granting mysteryBoxPackageId="lrm3_mystery_box_gold_06" />,
    'Reward Granting Event Completion / no MB': ({ Granting, renderEvent }) => <Granting renderBrand={renderEvent} />,
    'Mystery Box - Claim': ({ Box }) => <Box />,
    'Mystery Box - Claim - With Brand': ({ Box, renderWordRivals }) => <Box renderBrand={renderWordRivals} />,
    'Mystery Box - Claim All': ({ AllBoxes }) => <AllBoxes />,
  },
  { isMultiStep: true },
);
registerDebugDialogs(
  () => import('../welcome-back/RuxRewardLoadingDialog'),
  { 'Rux Reward Dialog': ({ RuxRewardLoadingDialog }) => <RuxRewardLoadingDialog debug /> },
  { isMultiStep: true },
);
// This module has a default export, which is renamed here because a JSX tag needs a capital
// letter.
registerDebugDialogs(
  () => import('../gift-links/IncentivizedDeepLinkLoadingDialog'),
  { 'IncentivizedDeepLink Dialog': ({ default: Dialog }) => <Dialog debug /> },
  { isMultiStep: true },
);
// Delegated, as completeTileStyle opens its dialog itself and has work to do after it closes;
// there is no element to return.
delegatedDebugDialogs.register({
  name: 'Mystery Box - Tile Style Completed',
  show: async () => (await import('./completeTileStyle')).completeTileStyle(),
});
