import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { kDialogTopOverflowContentMaxHeight } from '@/ui/dialog/dialogConstants';
import { DialogHeaderBackdrop } from '@/ui/dialog/standard/DialogHeaderBackdrop';
import {
  StandardDialogWithHeader,
  type StandardDialogWithHeaderProps,
} from '@/ui/dialog/standard/StandardDialogWithHeader';

interface EventInfoDialogProps extends Omit<StandardDialogWithHeaderProps, 'headerSectionOverrides' | 'middleContent'> {
  /** Of the texts' ground, from left to right. */
  colours: readonly string[];
  /** Stands half above the card. */
  logoImage?: ImageSourcePropType | undefined;
  /** How far the player is, and how long the event runs; or that they are done. */
  progressBarElement?: ReactNode;
}

/** What an event is about, in its own colours, and how far the player is. */
export const EventInfoDialog = ({ colours, logoImage, progressBarElement, ...props }: EventInfoDialogProps) => (
  <StandardDialogWithHeader
    debugBreadcrumbName="EventInfoDialog"
    topOverflowContent={logoImage && <Image source={logoImage} style={styles.logo} />}
    {...props}
    headerSectionOverrides={{
      backdrop: <DialogHeaderBackdrop colors={colours} />,
    }}
    middleContent={progressBarElement}
  />
);

const styles = StyleSheet.create({
  logo: {
    width: kDialogTopOverflowContentMaxHeight * 1.75,
    height: kDialogTopOverflowContentMaxHeight,
    resizeMode: 'contain',
  },
});
