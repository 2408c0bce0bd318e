import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { ChallengeCountdown, type ChallengeModel } from '@/features/challenges';
import { kDialogTopOverflowContentMaxHeight } from '@/ui/dialog/dialogConstants';
import { DialogHeaderBackdrop } from '@/ui/dialog/standard/DialogHeaderBackdrop';
import {
  StandardDialogWithHeader,
  type StandardDialogWithHeaderProps,
} from '@/ui/dialog/standard/StandardDialogWithHeader';

interface EventInfoDialogProps extends Omit<StandardDialogWithHeaderProps, 'headerSectionOverrides' | 'middleContent'> {
  challengeModel: ChallengeModel;
  /** Of the texts' ground, from left to right. */
  colours: readonly string[];
  /** Stands half above the card. */
  logoImage?: ImageSourcePropType | undefined;
  /** How far the player is, or that they are done. */
  progressBarElement?: ReactNode;
  timeRemainingStyle?: StyleProp<TextStyle>;
}

/** What an event is about, in its own colours, and how far the player is. */
export const EventInfoDialog = ({
  challengeModel,
  colours,
  logoImage,
  progressBarElement,
  timeRemainingStyle,
  ...props
}: EventInfoDialogProps) => (
  <StandardDialogWithHeader
    debugBreadcrumbName="EventInfoDialog"
    topOverflowContent={logoImage && <Image source={logoImage} style={styles.logo} />}
    {...props}
    headerSectionOverrides={{
      backdrop: <DialogHeaderBackdrop colors={colours} />,
    }}
    middleContent={
      <View style={styles.middle}>
        {progressBarElement}
        <ChallengeCountdown
          darkClock
          hideClock={false}
          challengeModel={challengeModel}
          style={styles.time}
          textStyle={[styles.timeText, timeRemainingStyle]}
        />
      </View>
    }
  />
);

const styles = StyleSheet.create({
  logo: {
    width: kDialogTopOverflowContentMaxHeight * 1.2,
    height: kDialogTopOverflowContentMaxHeight,
    resizeMode: 'contain',
  },
  middle: { alignItems: 'center', gap: 14 },
  time: { minHeight: 18 },
  timeText: { fontSize: 15 },
});
