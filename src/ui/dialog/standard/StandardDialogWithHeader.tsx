import {
  kDialogTitleTopMargin,
  kDialogTitleTopMarginWithTopOverflow,
  kDialogTopOverflowContentMaxHeight,
} from '../dialogConstants';
import { DialogHeaderBackdrop } from './DialogHeaderBackdrop';
import { DialogHeaderSection, type DialogHeaderSectionProps } from './DialogHeaderSection';
import { DialogTheme } from './DialogTheme';
import { StandardDialog, type StandardDialogProps } from './StandardDialog';

export interface StandardDialogWithHeaderProps
  extends
    Omit<StandardDialogProps, 'TextSection'>,
    Pick<DialogHeaderSectionProps, 'headerImage' | 'headerContent' | 'subtitle' | 'subtext'> {
  /** Laid over what the header gets otherwise; its `style` replaces the whole style. */
  headerSectionOverrides?: DialogHeaderSectionProps;
}

/** A standard dialog whose texts stand on a picture across the top of the card. */
export const StandardDialogWithHeader = ({
  headerImage,
  headerContent,
  subtitle,
  subtext,
  headerSectionOverrides,
  ...props
}: StandardDialogWithHeaderProps) => {
  const { title, message, bannerText, bannerImageSource, topOverflowContent, topTheme = DialogTheme.Dark } = props;
  const hasArt = topOverflowContent != null;
  const artHeight = props.topOverflowContentHeight ?? (hasArt ? kDialogTopOverflowContentMaxHeight : 0);
  const titleTopMargin =
    props.titleTopMargin ?? (hasArt ? kDialogTitleTopMarginWithTopOverflow : kDialogTitleTopMargin);
  const hasText = Boolean(title || message || subtitle);
  const isOnPaper = !props.BackgroundWrapper;
  return (
    <StandardDialog
      debugBreadcrumbName="StandardDialogWithHeader"
      {...props}
      topTheme={topTheme}
      topOverflowContentHeight={artHeight}
      // The header keeps its own distance; the picture itself begins at the card's top edge.
      titleTopMargin={0}
      TextSection={
        <DialogHeaderSection
          headerImage={headerImage}
          backdrop={isOnPaper && topTheme === DialogTheme.Dark && <DialogHeaderBackdrop />}
          headerContent={headerContent}
          subtitle={subtitle}
          subtext={subtext}
          title={title}
          message={message}
          bannerText={bannerText}
          bannerImageSource={bannerImageSource}
          style={{
            marginTop: -artHeight / 2,
            // The picture ends above the buttons; a background goes on behind them.
            marginBottom: isOnPaper ? 25 : 0,
            paddingTop: artHeight / 2 + (hasText ? titleTopMargin : 0),
            paddingBottom: hasText ? 25 : 0,
          }}
          {...headerSectionOverrides}
        />
      }
    />
  );
};
