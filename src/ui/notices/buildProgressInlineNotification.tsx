import { uniqueId } from '@/core/utils/identifiers';
import { AnimatedProgressBar, type AnimatedProgressBarProps } from '../progress/AnimatedProgressBar';
import { AccentColors } from '../theme/tokens';
import { DefaultInlineNotification, type DefaultInlineNotificationProps } from './DefaultInlineNotification';
import type { InlineNotificationOptions } from './InlineNotificationOptions';

interface ProgressNotification {
  /** Wins over a navy background, a close button and an identifier of its own. */
  inlineNotifOptions: Partial<InlineNotificationOptions> & Pick<InlineNotificationOptions, 'kind'>;
  notifProps?: DefaultInlineNotificationProps | undefined;
  progressBarProps: AnimatedProgressBarProps;
}

const messageProps = { adjustsFontSizeToFit: true, minimumFontScale: 0.7, numberOfLines: 2 };

/** A notice of how far the player has come: its bar moves from where they stood to where they stand. */
export const buildProgressInlineNotification = ({
  inlineNotifOptions,
  notifProps,
  progressBarProps,
}: ProgressNotification): InlineNotificationOptions => ({
  backgroundColor: AccentColors.navy,
  showClose: true,
  uniqueIdentifier: uniqueId(),
  ...inlineNotifOptions,
  renderContent: () => (
    <DefaultInlineNotification
      renderLowerDecoration={() => <AnimatedProgressBar {...progressBarProps} />}
      messageProps={messageProps}
      {...notifProps}
    />
  ),
});
