import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kDialogTopOverflowContentMaxHeight } from '@/ui/dialog/dialogConstants';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import './texts/firstGamesTexts';

/** Says how many games have begun. */
export const MultiOpponentSelectorSuccessDialog = observer(({ numOfGames }: { readonly numOfGames: number }) => (
  <StandardDialogWithHeader
    forceFlow
    topOverflowContent={<Image source={Images.image_otto_dealing} style={styles.otto} />}
    title={loc('new_react_dialog_success_title')}
    message={sprintf(loc('new_react_dialog_success_text', { count: numOfGames }), numOfGames)}
    buttonText={loc('new_react_dialog_success_btn_text')}
  />
));

const styles = StyleSheet.create({ otto: { width: 211, height: kDialogTopOverflowContentMaxHeight } });
