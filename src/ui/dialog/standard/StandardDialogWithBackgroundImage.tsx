import { kDialogMessageFontSize } from '../dialogConstants';
import { DialogBackgroundImage, type DialogBackgroundImageProps } from './DialogBackgroundImage';
import { DialogTheme } from './DialogTheme';
import { StandardDialogWithHeader, type StandardDialogWithHeaderProps } from './StandardDialogWithHeader';

type BackgroundProps = Pick<
  DialogBackgroundImageProps,
  'backgroundImage' | 'backgroundImagePlaceholderColor' | 'backgroundGradientProps'
>;

export type StandardDialogWithBackgroundImageProps = BackgroundProps &
  Omit<StandardDialogWithHeaderProps, 'headerSectionOverrides'>;

const headerSectionOverrides = { messageProps: { style: { fontSize: kDialogMessageFontSize } } };

/** A standard dialog on a picture or a gradient that fills the whole card. For a light one pass the light themes. */
export const StandardDialogWithBackgroundImage = ({
  backgroundImage,
  backgroundImagePlaceholderColor,
  backgroundGradientProps,
  topTheme = DialogTheme.Dark,
  bottomTheme = DialogTheme.Dark,
  ...props
}: StandardDialogWithBackgroundImageProps) => (
  <StandardDialogWithHeader
    debugBreadcrumbName="StandardDialogWithBackgroundImage"
    BackgroundWrapper={
      <DialogBackgroundImage
        backgroundImage={backgroundImage}
        backgroundImagePlaceholderColor={backgroundImagePlaceholderColor}
        backgroundGradientProps={backgroundGradientProps}
      />
    }
    {...props}
    topTheme={topTheme}
    bottomTheme={bottomTheme}
    headerSectionOverrides={headerSectionOverrides}
  />
);
