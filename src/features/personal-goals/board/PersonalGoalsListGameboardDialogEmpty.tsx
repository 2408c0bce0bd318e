/*
 * Shows a title and a message when the game on the board counts for none of the goals. The title's
 * colour is read during render inside an observer, so it follows a change of the season's theme.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { loc } from '@/core/text/loc';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames } from '@/ui/theme/tokens';
import { BoardPanelMessage } from './BoardPanelMessage';
import { boardPanelColours } from './boardPanelColours';

/** The game counts for none of the player's goals. */
export const PersonalGoalsListGameboardDialogEmpty = observer(
  ({ dialogStyle }: { dialogStyle?: StyleProp<ViewStyle> }) => (
    <BoardPanelMessage message={loc('pgl_gb_dialog_no_goals_message')} style={dialogStyle}>
      <FittingText numberOfLines={1} style={[styles.title, { color: boardPanelColours().title }]}>
        {loc('pgl_gb_dialog_no_goals_title')}
      </FittingText>
    </BoardPanelMessage>
  ),
);

const styles = StyleSheet.create({
  title: { marginTop: 28, marginHorizontal: 24, fontFamily: FontNames.museo700, fontSize: 22, lineHeight: 27 },
});
