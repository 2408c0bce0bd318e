import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { boardTips } from './boardTips';

/** What belongs to no other feature. */
export const registerTips = (): void =>
  boardTips.register({
    key: PopupContentKey.VisitGameMenuFtue,
    fits: ({ attachedGame, isAttachedToClassic }) => isAttachedToClassic && Boolean(attachedGame?.isActive),
  });
