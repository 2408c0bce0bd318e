import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import type { PersonalChallengeModel } from '@/features/challenges';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, radii } from '@/ui/theme/tokens';
import { currentGoalRowColours } from '../cells/goalRowColours';
import { PersonalGoalsChallengeItem } from '../cells/PersonalGoalsChallengeItem';
import { PersonalGoalsSection } from '../models/PersonalGoalsSection';

interface PersonalGoalsListItemForTypeProps {
  type: PersonalGoalsSection;
  /** None in a section that waits for its next one. */
  challenge: PersonalChallengeModel | null;
}

/** A challenge's goals on one card. */
export const PersonalGoalsListItemForType = ({ type, challenge }: PersonalGoalsListItemForTypeProps) =>
  type === PersonalGoalsSection.GuildsSharedGoals ? null : (
    <Card>
      {challenge ? (
        <View style={styles.rows}>
          <PersonalGoalsChallengeItem challenge={challenge} />
        </View>
      ) : (
        <NoGoals />
      )}
    </Card>
  );

const Card = observer(function Card({ children }: { children: ReactNode }) {
  return (
    <View style={[styles.back, { boxShadow: `0 3px 0 ${currentGoalRowColours().back}` }]}>
      <View style={styles.card}>{children}</View>
    </View>
  );
});

const NoGoals = observer(function NoGoals() {
  const { ground, text } = currentGoalRowColours();
  return (
    <View style={[styles.none, { backgroundColor: ground[0] }]}>
      <FittingText numberOfLines={2} style={[styles.noneText, { color: text }]}>
        {loc('pgl_section_empty')}
      </FittingText>
    </View>
  );
});

const styles = StyleSheet.create({
  back: { borderRadius: radii.card },
  card: { borderRadius: radii.card, overflow: 'hidden' },
  /** Nothing stands above the first row that its line would part from it. */
  rows: { marginTop: -1 },
  none: { justifyContent: 'center', height: 68, paddingHorizontal: 16 },
  noneText: { ...Fonts.label2, textAlign: 'center' },
});
