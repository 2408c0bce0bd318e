import type { ReactNode } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { DialogHeaderBackdrop } from '@/ui/dialog/standard/DialogHeaderBackdrop';
import {
  StandardDialogWithHeader,
  type StandardDialogWithHeaderProps,
} from '@/ui/dialog/standard/StandardDialogWithHeader';
import { EventLogo } from './EventLogo';

interface EventInfoDialogProps extends Omit<StandardDialogWithHeaderProps, 'headerSectionOverrides' | 'middleContent'> {
  /** The ground of the texts, from left to right. */
  colours: readonly string[];
  /** Stands half above the card. */
  logoImage?: ImageSourcePropType | undefined;
  tileStandImage?: ImageSourcePropType | undefined;
  /** How far the player is, and how long the event runs; or that they are done. */
  progressBarElement?: ReactNode;
}

/** What an event is about, in its own colours, and how far the player is. */
export const EventInfoDialog = ({
  colours,
  logoImage,
  tileStandImage,
  progressBarElement,
  ...props
}: EventInfoDialogProps) => (
  <StandardDialogWithHeader
    debugBreadcrumbName="EventInfoDialog"
    topOverflowContent={logoImage && <EventLogo logo={logoImage} tileStand={tileStandImage} />}
    {...props}
    headerSectionOverrides={{
      backdrop: <DialogHeaderBackdrop colors={colours} />,
    }}
    middleContent={progressBarElement}
  />
);
