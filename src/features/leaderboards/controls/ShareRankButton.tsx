import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { ImageButton } from '@/ui/controls/ImageButton';
import '../texts/leaderboardTexts';

/** `onPress` gets the native view that the share sheet points at. */
export const ShareRankButton = ({ onPress }: { onPress: (view: unknown) => unknown }) => (
  <ImageButton
    normal={Images.button_share_leaderboard_off}
    pressed={Images.button_share_leaderboard_on}
    accessibilityRole="button"
    accessibilityLabel={loc('leaderboards_share')}
    onPress={event => onPress(event?.nativeEvent.target)}
  />
);
