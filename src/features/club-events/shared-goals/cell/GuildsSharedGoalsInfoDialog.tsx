/*
 * Explains the shared goals in a standard dialog with a title, a few centred paragraphs and one
 * button.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';
import '../texts/sharedGoalTexts';

/**
 * Shown in this order. The keys double as React keys, so each may appear only once.
 */
const paragraphs = [
  'guilds_shared_goals_info_desc_1',
  'guilds_shared_goals_info_desc_2',
  'guilds_shared_goals_info_desc_3',
];

/** How a club reaches its goal, and what it brings. */
export const GuildsSharedGoalsInfoDialog = observer(function GuildsSharedGoalsInfoDialog() {
  // No press handler is passed for the button here; what it does is left to StandardDialog.
  return (
    <StandardDialog
      title={loc('guilds_shared_goal_info_title')}
      middleContent={
        <View style={styles.texts}>
          {paragraphs.map(key => (
            <Text key={key} style={styles.text}>
              {loc(key)}
            </Text>
          ))}
        </View>
      }
      buttonText={loc('dialog_continue')}
    />
  );
});

/**
 * The gap alone separates the paragraphs, so an added one needs no margin.
 */
const styles = StyleSheet.create({
  texts: { gap: 12, paddingHorizontal: 16 },
  text: { ...Fonts.body, color: NeutralColors.quillInk, textAlign: 'center' },
});
