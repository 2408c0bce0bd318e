import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { useDismissAtEnd } from '@/features/board/later';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import '../texts/quickPlayTexts';

/** Asks before a running game is left. Its result is true when the player gives it up. */
export default function QuickPlayEventsResignDialog() {
  const dialogController = useDialogController();
  useDismissAtEnd();
  const answer = (resigns: boolean) => () => dialogController?.setResult(resigns);
  return (
    <StandardDialog
      topOverflowContent={<Image source={Images.qpe_icon_no_stars} style={styles.stars} />}
      topOverflowContentHeight={kStars}
      title={loc('lrm3_quick_play_event_resign_dialog_title')}
      message={loc('lrm3_quick_play_event_resign_dialog_message')}
      buttonText={loc('lrm3_quick_play_event_resign_dialog_cancel')}
      onPress={answer(false)}
      secondaryButtonText={loc('lrm3_quick_play_event_resign_dialog_resign')}
      onPressSecondary={answer(true)}
      onClosePress={answer(false)}
    />
  );
}

const kStars = 106;

const styles = StyleSheet.create({ stars: { width: kStars, height: kStars } });
