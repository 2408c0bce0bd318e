import { observer } from 'mobx-react-lite';
import { Image } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { UserModel } from '@/features/players';
import { ButtonType } from '@/ui/dialog/standard/DialogButtonSection';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import '../texts/createGameTexts';

interface SmartMatchReadyDialogProps {
  readonly opponent?: UserModel | undefined;
  readonly onAnswer: (wantsToPlay: boolean) => void;
}

const art = <Image source={Images.image_game_ready} style={{ width: 217, height: 130 }} />;

/** The server has found somebody. */
export const SmartMatchReadyDialog = observer(({ opponent, onAnswer }: SmartMatchReadyDialogProps) => (
  <StandardDialogWithHeader
    topOverflowContent={art}
    title={sprintf(loc('create_smart_match_ready_toaster_title'), opponent?.displayName ?? '?')}
    message={loc('create_smart_match_ready_toaster_message')}
    buttonText={loc('create_smart_match_ready_toaster_play')}
    onPress={() => onAnswer(true)}
    secondaryButtonText={loc('create_smart_match_ready_toaster_later')}
    secondaryButtonType={ButtonType.Stroke}
    onPressSecondary={() => onAnswer(false)}
  />
));
