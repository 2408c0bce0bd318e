import type { StyleProp, ViewStyle } from 'react-native';
import { featurePart } from '@/ui/featurePart';

/** Parts of headers that features draw. */

export const AchievementsHud = featurePart<{
  readonly hideCoinBalance: boolean;
  readonly hideBadge: boolean;
  readonly disableInteraction: boolean;
  readonly showInfoButton: boolean;
  readonly style: StyleProp<ViewStyle>;
  readonly avatarStyle: StyleProp<ViewStyle>;
  readonly hudHeaderGradientStartColor?: string;
  readonly hudHeaderGradientEndColor?: string;
}>('AchievementsHud');

/** The whole header of a chat. */
export const ConversationHeader = featurePart<{ readonly userId: number }>('ConversationHeader');

/** An event's title with the time that is left. */
export const DooberEventsHeader = featurePart<{ readonly challengeModel: object }>('DooberEventsHeader');

export const ProfileHeaderSettingsButton = featurePart<object>('ProfileHeaderSettingsButton');
