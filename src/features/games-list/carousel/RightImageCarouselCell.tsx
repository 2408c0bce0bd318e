/*
 * Fills a generic carousel cell with texts on the left and a picture laid over the right side.
 * Title, description and image are also passed on as props, since the one-line form ignores the
 * children and draws from those.
 */
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { GenericVerticalCarouselCell, type GenericVerticalCarouselCellProps } from './GenericVerticalCarouselCell';

/**
 * The number of text lines depends on what else is there. With neither ribbon nor children, title
 * and description may take two lines each; a ribbon or children cut the title to one, and children
 * cut the description to one.
 */
interface RightImageCarouselCellProps extends Pick<
  GenericVerticalCarouselCellProps,
  | 'backgroundImage'
  | 'backgroundResizeMode'
  | 'disableBackgroundImageOptimization'
  | 'headerTitle'
  | 'layout'
  | 'onPress'
  | 'renderRightHeader'
> {
  title: string | undefined;
  description: string | undefined;
  /** In place of the description, where there is room for one. */
  ribbon?: ReactNode;
  image?: ImageSourcePropType | null | undefined;
  /** Stands under the texts. The whole cell is to be pressed. */
  children?: ReactNode;
}

/** What a feature has to say, and its picture beside it. */
export const RightImageCarouselCell = ({
  title,
  description,
  ribbon,
  image,
  children,
  ...props
}: RightImageCarouselCellProps) => (
  <GenericVerticalCarouselCell {...props} title={title} description={description} linePicture={image}>
    <View style={styles.texts}>
      <FittingText numberOfLines={children || ribbon ? 1 : 2} style={styles.title}>
        {title}
      </FittingText>
      {ribbon ?? (
        <FittingText numberOfLines={children ? 1 : 2} style={styles.description}>
          {description}
        </FittingText>
      )}
      {children}
    </View>
    {image && <Image source={image} resizeMode="contain" style={styles.picture} />}
  </GenericVerticalCarouselCell>
);

/**
 * Used twice, as the picture's width and as the texts' right margin. The picture is positioned
 * absolutely and takes no room itself, so without the margin the texts would run under it. The
 * margin stays when there is no image.
 */
const kPictureWidth = 105;

const styles = StyleSheet.create({
  texts: { flex: 1, marginRight: kPictureWidth },
  title: { marginTop: 2, fontFamily: FontNames.museo900, fontSize: 20, lineHeight: 25, color: NeutralColors.white },
  description: { fontFamily: FontNames.museo500, fontSize: 15, lineHeight: 19, color: NeutralColors.white },
  picture: { position: 'absolute', right: 6, top: 0, bottom: 0, width: kPictureWidth, height: '100%' },
});
