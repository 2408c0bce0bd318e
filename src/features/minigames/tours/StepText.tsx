import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';

/** What a tour hands to the anchor that shows its step: the page itself knows none of the texts. */
export interface StepContent {
  readonly content?: () => ReactNode;
}

/** For the tooltips of anchors that have nothing to say by themselves. */
export const contentOfStep = (step?: StepContent | null): ReactNode => step?.content?.() ?? null;

/** What a tooltip of a tour says. */
export const StepText = ({ children }: { children: ReactNode }) => <Text style={styles.text}>{children}</Text>;

const styles = StyleSheet.create({
  text: {
    maxWidth: 260,
    fontFamily: FontNames.museo300,
    fontSize: 18,
    lineHeight: 24,
    textAlign: 'center',
    color: NeutralColors.quillInk,
  },
});
