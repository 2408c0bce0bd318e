import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { boardTips, toolsToCome } from './boardTips';

/** What belongs to no other feature. */
export const registerTips = (): void =>
  boardTips.register({
    key: PopupContentKey.VisitGameMenuFtue,
    // New tools come first.
    fits: ({ attachedGame, isAttachedToClassic }) =>
      isAttachedToClassic && Boolean(attachedGame?.isActive) && toolsToCome().length === 0,
  });
