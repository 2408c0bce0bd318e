import { currentGoalRowColours, type GoalRowColours } from '@/features/personal-goals/later';
import { HexOpacity, isLightColour } from '@/ui/theme/colourHelpers';
import { StyleCache } from '@/ui/theme/StyleCache';
import { NeutralColors } from '@/ui/theme/tokens';
import { SharedGoalColors } from '../../featureColours';

const kDarkStrip = NeutralColors.black + HexOpacity(0.2);

/** Clubs are purple. On a dark ground that can't be seen: there the goal takes the colours of all others. */
const styles = new StyleCache((row: GoalRowColours) => {
  const isLight = isLightColour(row.ground[0]!);
  return {
    ...row,
    fill: isLight ? SharedGoalColors.fill : row.fill,
    number: isLight ? SharedGoalColors.number : row.title,
    strip: isLight ? SharedGoalColors.strip : kDarkStrip,
    claimableStrip: isLight ? SharedGoalColors.claimableStrip : kDarkStrip,
  };
});

/** The colours of the season that runs. Observable. */
export const sharedGoalColours = () => styles.getOrCreateStyle(currentGoalRowColours());
export type SharedGoalColours = ReturnType<typeof sharedGoalColours>;
