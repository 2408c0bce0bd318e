import * as ids from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { type BoardTip, boardTips, isOwnClassicTurn, isReminderDue } from '@/features/board';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';

/** Days between the first word about a power-up and the last. */
const kReminderDelay = 7;

const heatMap = () => DependencyContainer.get(DomainStoreTypes.HeatMap);
const meter = () => DependencyContainer.get(DomainStoreTypes.WordStrengthMeter);
const isLeft = (productId: string): boolean =>
  (DependencyContainer.get(DomainStoreTypes.Economy).inventoryItemMap.get(productId)?.uses ?? 0) > 0;

/** After the player's own word there is something to look back on. */
const hasJustPlayed: BoardTip['fits'] = ({ attachedGame, isAttachedToClassic }) =>
  isAttachedToClassic && Boolean(attachedGame?.isLastMoveByLocalPlayer && attachedGame.lastWord);

/** Each power-up comes to a newcomer's board with a word about it. Players who have some left hear of it once more. */
export function registerTips(): void {
  boardTips.register(
    { key: PopupContentKey.VisionFtue, tool: 'finder', fits: isOwnClassicTurn },
    { key: PopupContentKey.SwapPlusFtue, tool: 'swapPlus', fits: isOwnClassicTurn },
    {
      key: PopupContentKey.HeatMapFtue,
      tool: 'heatMap',
      isOffered: () => heatMap().ftueSurfaceCount < heatMap().ftueSurfaceCap,
      fits: isOwnClassicTurn,
    },
    { key: PopupContentKey.HindsightFtue, tool: 'hindsight', fits: hasJustPlayed },
    {
      key: PopupContentKey.WordStrengthFtue,
      tool: 'meter',
      isOffered: () => meter().shouldShowFtue,
      fits: isOwnClassicTurn,
    },
    {
      key: PopupContentKey.HeatMapReminderTooltip,
      fits: board =>
        isOwnClassicTurn(board) &&
        isLeft(ids.kStoreHeatMapProductId) &&
        isReminderDue(PopupContentKey.HeatMapFtue, heatMap().reminderDelay),
    },
    {
      key: PopupContentKey.SwapPlusReminderTooltip,
      fits: board =>
        isOwnClassicTurn(board) &&
        isLeft(ids.kStoreSwapPlusProductId) &&
        isReminderDue(PopupContentKey.SwapPlusFtue, kReminderDelay),
    },
    {
      key: PopupContentKey.HindsightReminderTooltip,
      fits: board =>
        hasJustPlayed(board) &&
        isLeft(ids.kStoreHindsightProductId) &&
        isReminderDue(PopupContentKey.HindsightFtue, kReminderDelay),
    },
  );
}
