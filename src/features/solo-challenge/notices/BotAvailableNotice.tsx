/*
 * Draws the in-app notice from the texts it is given, with a small bot avatar that is found by
 * goal index and challenge id, and keeps no state of its own.
 */
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import { AvatarSize } from '@/ui/theme/tokens';
import { SoloBotAvatar } from '../controls/SoloBotAvatar';
import type { BotAvailableNoticeProps } from './BotNotice';

/** A bot is ready again, and shows its face. */
const BotAvailableNotice = ({ challengeId, goalIndex, message, title }: BotAvailableNoticeProps) => (
  <DefaultInlineNotification
    title={title}
    message={message}
    renderLeftDecoration={() => (
      <SoloBotAvatar size={AvatarSize.Small} goalIndex={goalIndex} challengeId={challengeId} />
    )}
  />
);
export default BotAvailableNotice;
