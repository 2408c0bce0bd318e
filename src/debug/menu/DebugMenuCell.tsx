import { Text } from 'react-native';
import { debugMenuStyles } from './debugMenuStyles';
import { TouchableCard } from './TouchableCard';

export interface DebugMenuCellProps {
  readonly title?: string | undefined;
  readonly body?: string | undefined;
  /** What it begins is not awaited, and what fails in it is not caught. */
  readonly onPress?: (() => unknown) | undefined;
}

/** Some devices draw nothing of a text that is much longer. */
const kBlockLength = 4096;
const blocksOf = (text: string): string[] =>
  Array.from({ length: Math.ceil(text.length / kBlockLength) }, (_, index) =>
    text.slice(index * kBlockLength, (index + 1) * kBlockLength),
  );

/** The standard cell: a title, a text of any length, or both. */
export const DebugMenuCell = ({ title, body, onPress }: DebugMenuCellProps) => (
  <TouchableCard onPress={onPress}>
    {title ? <Text style={body ? debugMenuStyles.cellHeadingText : debugMenuStyles.cellBodyText}>{title}</Text> : null}
    {body
      ? blocksOf(body).map((block, index) => (
          <Text key={index} selectable={!onPress} style={debugMenuStyles.cellBodyText}>
            {block}
          </Text>
        ))
      : null}
  </TouchableCard>
);
