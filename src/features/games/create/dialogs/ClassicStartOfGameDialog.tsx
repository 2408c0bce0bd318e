import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { BottomGameboardDrawer } from '@/ui/dialog/gameboard/BottomGameboardDrawer';
import { BottomGameboardDrawerConstants } from '@/ui/dialog/gameboard/BottomGameboardDrawerConstants';
import { useDismissWhen } from '@/ui/dialog/gameboard/useDismissWhen';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';
import '../texts/createGameTexts';
import { ClassicStartOfGameAcceptButton, ClassicStartOfGameDeclineButton } from './startOfGameButtons';

const { drawerOverflowHeight, mainContentBaseHeight } = BottomGameboardDrawerConstants;
const kHeight = 330;

/**
 * Another player proposes the game on the board. The result is "accept", "decline", or "later" when the player just
 * leaves.
 */
const ClassicStartOfGameDialog = observer(() => {
  const gameboardUIStore = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  const opponent = gameboardUIStore.attachedGame?.opponent;
  const dialogController = useDialogController();
  const answer = (result: 'accept' | 'decline' | 'later') => dialogController?.setResult(result);
  useMountEffect(() => {
    answer('later');
    // The opponent may have given up while this was loading.
    if (gameboardUIStore.attachedGame?.isGameOver) void dialogController?.dismiss('');
  });
  useDismissWhen(() => gameboardUIStore.attachedGame?.isNewIncoming === false);
  return (
    <BottomGameboardDrawer slideFromBottomHeight={mainContentBaseHeight + drawerOverflowHeight + kHeight}>
      <View style={styles.content}>
        <Avatar user={opponent} size={AvatarSize.XLarge} style={styles.avatar} />
        <Text style={styles.title}>{sprintf(loc('start_of_game_title'), opponent?.displayName ?? '')}</Text>
        <Text style={styles.message}>{loc('start_of_game_message')}</Text>
        <ClassicStartOfGameAcceptButton onPress={() => answer('accept')} />
        <ClassicStartOfGameDeclineButton onPress={() => answer('decline')} />
      </View>
    </BottomGameboardDrawer>
  );
});
export default ClassicStartOfGameDialog;

const styles = StyleSheet.create({
  content: { minHeight: kHeight, paddingTop: 28, paddingBottom: 8, backgroundColor: NeutralColors.white },
  avatar: { alignSelf: 'center' },
  title: {
    ...Fonts.label1,
    fontFamily: FontNames.museo700,
    marginTop: 16,
    marginHorizontal: 20,
    color: NeutralColors.quillInk,
    textAlign: 'center',
  },
  message: {
    ...Fonts.label2,
    marginTop: 4,
    marginBottom: 22,
    marginHorizontal: 20,
    color: NeutralColors.slate,
    textAlign: 'center',
  },
});
