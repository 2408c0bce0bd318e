import { Image, type ImageStyle, type StyleProp, type TextStyle } from 'react-native';
import { Images } from '@/assets/images';
import { FittingText } from '@/ui/platform/FittingText';
import { SoloChallengeUIUtils } from '../models/SoloChallengeUIUtils';

const bars = [
  Images.icon_sc_difficulty_very_easy,
  Images.icon_sc_difficulty_easy,
  Images.icon_sc_difficulty_medium,
  Images.icon_sc_difficulty_hard,
  Images.icon_sc_difficulty_very_hard,
];

interface DifficultyProps {
  difficulty: number | undefined;
}

/** How strong a bot is, from 1. Experts have no bars. */
export function SoloBotDifficultyImage({ difficulty, style }: DifficultyProps & { style?: StyleProp<ImageStyle> }) {
  const source = bars[(difficulty ?? 0) - 1];
  return source ? <Image source={source} style={style} /> : null;
}

interface SoloChallengeDifficultyTextProps extends DifficultyProps {
  textOverride?: string | undefined;
  style?: StyleProp<TextStyle>;
}

export const SoloChallengeDifficultyText = ({ difficulty, style, textOverride }: SoloChallengeDifficultyTextProps) => (
  <FittingText numberOfLines={1} style={[SoloChallengeUIUtils.getBotDifficultyTextColor(difficulty), style]}>
    {textOverride || SoloChallengeUIUtils.getBotDifficultyText(difficulty)}
  </FittingText>
);
