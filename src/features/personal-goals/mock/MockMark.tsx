/*
 * Shows a line of text above mock goals and tells lists how much room it takes. Both come from one
 * function, so the mark and its room appear and go together.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';
import { kPersonalGoalsMock } from './PersonalGoalsMockStore';

const kHeight = 20;

/** In points. Lists lay out from it. */
export const mockMarkHeight = (): number => {
  // Without a SeasonPassMock store this is undefined, which counts as not hidden.
  const isHidden = DependencyContainer.find(DomainStoreTypes.SeasonPassMock)?.shouldDisableDebugModeIndicators;
  return DependencyContainer.get(kPersonalGoalsMock).isMockGoalsListEnabled && !isHidden ? kHeight : 0;
};

/** Tells developers that the goals are none of the player's. */
export const MockMark = observer(function MockMark() {
  // At a height of 0 this gives false, which React draws as nothing.
  return (
    mockMarkHeight() > 0 && (
      <Text numberOfLines={1} allowFontScaling={false} style={styles.mark}>
        MOCK GOALS LIST
      </Text>
    )
  );
});

const styles = StyleSheet.create({
  mark: { ...Fonts.label6, height: kHeight, lineHeight: kHeight, textAlign: 'center', color: NeutralColors.slate },
});
