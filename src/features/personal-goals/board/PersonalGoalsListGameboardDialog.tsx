/*
 * Fills the panel that opens from the board's goals button. The goals store decides between three
 * contents: a list of goals, a message that all are done, or a message that the game counts for
 * none. Opening the panel is noted in the store once, whichever content appears, while goals are
 * marked as seen only where the list itself is mounted. The footer leads on to the full goals
 * screen.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { DialogCloseButton } from '@/ui/dialog/standard/DialogCloseButton';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames } from '@/ui/theme/tokens';
import type { PersonalGoalDefinition } from '../models/PersonalGoalsSectionData';
import { boardPanelColours } from './boardPanelColours';
import { keyOfGoal } from './GameboardGoals';
import { PersonalGoalsListGameboardDialogCell } from './PersonalGoalsListGameboardDialogCell';
import { PersonalGoalsListGameboardDialogComplete } from './PersonalGoalsListGameboardDialogComplete';
import { PersonalGoalsListGameboardDialogContainer } from './PersonalGoalsListGameboardDialogContainer';
import { PersonalGoalsListGameboardDialogEmpty } from './PersonalGoalsListGameboardDialogEmpty';
import './texts/boardGoalTexts';

/**
 * An upper bound: the container narrows the panel on smaller areas.
 */
const kWidth = 390;

const goalsScreens = () => DependencyContainer.get(ScreenStoreTypes.PersonalGoals);

/** The goals for which the game on the board counts. */
export default function PersonalGoalsListGameboardDialog() {
  // This counts as a look at the goals, after which the board's reminders keep quiet for a while.
  // It belongs to the mount, so later changes of the content do not repeat it.
  useMountEffect(() => goalsScreens().markPersonalGoalsListGameboardInteraction());
  return (
    <PersonalGoalsListGameboardDialogContainer width={kWidth}>
      <Content />
    </PersonalGoalsListGameboardDialogContainer>
  );
}

const Content = observer(() => {
  // Null and an empty list are treated alike. Both fall through to the flag that tells "all done"
  // from "nothing counts here".
  const { activeGoalsListForGameboard: goals, areAllActiveGoalsCompleteForGameboard } = goalsScreens();
  if (goals && goals.length > 0) return <Goals goals={goals} />;
  return areAllActiveGoalsCompleteForGameboard ? (
    <PersonalGoalsListGameboardDialogComplete title={loc('pgl_gb_dialog_title')} />
  ) : (
    <PersonalGoalsListGameboardDialogEmpty />
  );
});

/**
 * Being a component of its own, it takes its snapshot of new goals when there is a list to show,
 * even if the panel opened before the goals were there.
 */
const Goals = observer(({ goals }: { goals: readonly PersonalGoalDefinition[] }) => {
  const colours = boardPanelColours();
  // Frozen at the first render, since the goals are marked as seen right after it and the tags
  // must outlast that. With one new goal among three, 1 < 3 and that row gets its tag; with three
  // new among three, 3 < 3 fails and no row does. Goals are matched by identity, so a replaced
  // model would lose its tag.
  const [newGoals] = useState(() =>
    goals.map(({ personalGoalModel }) => personalGoalModel).filter(({ isNew }) => isNew),
  );
  // Runs after the first render, when the snapshot has already been taken. Marking during render
  // would change observable state while observers are reading it.
  useMountEffect(() => newGoals.forEach(goal => goal.markSeen()));
  return (
    <>
      <View style={styles.header}>
        <FittingText numberOfLines={1} style={[styles.title, { color: colours.title }]}>
          {loc('pgl_gb_dialog_title')}
        </FittingText>
        <DialogCloseButton dialogTheme={colours.closeButton} />
      </View>
      <FlatList
        data={goals}
        keyExtractor={keyOfGoal}
        renderItem={({ item: { personalChallengeModel, personalGoalModel } }) => (
          <PersonalGoalsListGameboardDialogCell
            challenge={personalChallengeModel}
            goal={personalGoalModel}
            // Where all are new, none stands out.
            showNewTag={newGoals.length < goals.length && newGoals.includes(personalGoalModel)}
            hasLine
          />
        )}
        style={styles.list}
      />
      <View style={[styles.footer, { borderTopColor: colours.line }]}>
        <CapsuleButton
          title={loc('pgl_gb_dialog_complete_other_goals')}
          underlayColor={colours.goPressed}
          onPress={() => goalsScreens().showPersonalGoals(Taxonomy.gameboard)}
          style={styles.button}
          titleStyle={[styles.buttonTitle, { color: colours.go }]}
          onHighlightTitleStyle={{ color: colours.goPressedLabel }}
        />
      </View>
    </>
  );
});

const styles = StyleSheet.create({
  header: { justifyContent: 'center', minHeight: 50, paddingLeft: 20, paddingRight: 52 },
  title: { fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 23 },
  list: { flexGrow: 0, flexShrink: 1 },
  footer: { alignItems: 'center', justifyContent: 'center', minHeight: 52, borderTopWidth: 1 },
  button: { position: 'relative', minWidth: 160, height: 40, borderRadius: 20, borderWidth: 0 },
  buttonTitle: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21 },
});
