import type { ContentSurfacingController } from '../stack/ContentSurfacingController';
import { BlockerType } from '../stack/DialogRequestParams';
import { coversScreen } from './DialogGameboardContainer';

/** Whether one of these dialogs covers the screens, or another dialog that dims the same part of them. */
export const isCoveredBy = (dialogs: readonly ContentSurfacingController[], own = BlockerType.None): boolean =>
  dialogs.some(
    ({ requestParams: { blockerType } }) =>
      coversScreen(blockerType) || (own !== BlockerType.None && blockerType === own),
  );
