import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kDialogTopOverflowContentMaxHeight } from '@/ui/dialog/dialogConstants';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { checkMarkAnimation } from '@/ui/overlay/lottie/checkMarkAnimation';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import './texts/firstGamesTexts';

/** So many games have begun. */
export const MultiOpponentSelectorSuccessDialog = observer(({ numOfGames }: { readonly numOfGames: number }) => (
  <StandardDialogWithHeader
    forceFlow
    topOverflowContent={<OverlayLottie source={checkMarkAnimation} loop={false} delay={250} style={styles.check} />}
    title={loc('new_react_dialog_success_title')}
    message={sprintf(loc('new_react_dialog_success_text', { count: numOfGames }), numOfGames)}
    buttonText={loc('new_react_dialog_success_btn_text')}
  />
));

const styles = StyleSheet.create({ check: { width: 244, height: kDialogTopOverflowContentMaxHeight } });
