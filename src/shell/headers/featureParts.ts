import { featurePart } from '@/ui/featurePart';

/** Parts of headers that features draw. */

/** The whole header of a chat. */
export const ConversationHeader = featurePart<{ readonly userId: number }>('ConversationHeader');

/** An event's title with the time that is left. */
export const DooberEventsHeader = featurePart<{ readonly challengeModel: object }>('DooberEventsHeader');

export const ProfileHeaderSettingsButton = featurePart<object>('ProfileHeaderSettingsButton');
