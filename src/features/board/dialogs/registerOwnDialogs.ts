import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { ErrorDialogProps } from '@/ui/dialog/error/ErrorDialog';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import type { StandardDialogProps } from '@/ui/dialog/standard/StandardDialog';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import type { TooltipDialogProps } from '@/ui/tooltip/dialog/TooltipDialogProps';
import { boardDialogs, dueDialogs } from '../slots';
import type { GameboardCapsuleDialogProps } from './GameboardCapsuleDialog';
import { GameboardNotificationDialogType } from './GameboardNotificationDialogType';
import { RNDialogName } from './RNDialogName';

const standardTexts = ['title', 'message', 'bannerText', 'buttonText', 'secondaryButtonText', 'forceFlow'] as const;

/** Those of the shared rooms, which cannot register their own. */
export function registerOwnDialogs(): void {
  boardDialogs.register<GameboardCapsuleDialogProps>({
    name: RNDialogName.RNCapsuleDialog,
    load: () => import('./GameboardCapsuleDialog'),
    takes: ['title', 'subtitle', 'autoDismissDelay', 'forceFlow'],
    blockerType: BlockerType.None,
  });
  boardDialogs.register<StandardDialogProps>({
    name: RNDialogName.RNConfirmationDialog,
    load: () => import('./GameboardConfirmationDialog'),
    takes: standardTexts,
  });
  boardDialogs.register<ErrorDialogProps>({
    name: RNDialogName.RNErrorDialog,
    load: async () => ({ default: (await import('@/ui/dialog/error/ErrorDialog')).ErrorDialog }),
    takes: [...standardTexts, 'debugMessage', 'loggingTag'],
  });
  boardDialogs.register<TooltipDialogProps>({
    name: RNDialogName.RNTooltip,
    load: async () => ({ default: (await import('@/ui/tooltip/dialog/TooltipDialog')).TooltipDialog }),
    takes: [
      'tooltipText',
      'tooltipPosition',
      'touchableComponentPosition',
      'arrowAlignment',
      'backgroundColor',
      'textColor',
      'useStandardTooltip',
      'forceFlow',
      'minTimeOnScreenMS',
    ],
    blockerType: BlockerType.None,
  });
  boardDialogs.register({
    name: RNDialogName.RNPositionableContentDebugDialog,
    load: async () => ({
      default: (await import('@/debug/tools/GameboardPositionableContentDebugDialog'))
        .GameboardPositionableContentDebugDialog,
    }),
    takes: ['positionableProps', 'childPositionProps'],
    blockerType: BlockerType.None,
  });
  const optIn = () => DependencyContainer.get(ScreenStoreTypes.IncentivizedNotification);
  dueDialogs.register({
    group: PopupGroup.Request,
    afterMove: { place: 3, isDue: () => optIn().canShowPopup() },
    show: { [GameboardNotificationDialogType.IncentivizedPushNotifications]: () => optIn().showPopup() },
  });
}
