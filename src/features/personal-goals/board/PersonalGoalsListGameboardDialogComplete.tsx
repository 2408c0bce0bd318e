/*
 * Shows the message that everything is done, with the given title set into its text and a picture
 * beneath the shared panel message's roof.
 */
import { Image, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { BoardPanelMessage } from './BoardPanelMessage';

interface PersonalGoalsListGameboardDialogCompleteProps {
  /** What is done. */
  title: string;
  /**
   * Handed on unchanged to the message's own style.
   */
  dialogStyle?: StyleProp<ViewStyle>;
}

/** All goals for which the game counts are reached and claimed. */
export const PersonalGoalsListGameboardDialogComplete = (props: PersonalGoalsListGameboardDialogCompleteProps) => (
  <BoardPanelMessage message={sprintf(loc('pgl_gb_dialog_completed'), props.title)} style={props.dialogStyle}>
    <Image source={Images.image_goals_complete} style={styles.picture} />
  </BoardPanelMessage>
);

/**
 * With "contain" the whole picture is fitted into the height of 72 without cropping.
 */
const styles = StyleSheet.create({ picture: { height: 72, marginTop: 24, resizeMode: 'contain' } });
