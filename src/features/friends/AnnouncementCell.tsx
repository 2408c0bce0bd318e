import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { type CarouselCellProps, pressOnCell } from '@/features/games-list';
import { GenericVerticalCarouselCell } from '@/features/games-list/later';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';

interface AnnouncementCellProps extends CarouselCellProps {
  readonly headerTitle: string;
  readonly title: string;
  readonly subtitle: string;
  readonly picture: ImageSourcePropType | undefined;
  readonly backgroundImage?: ImageSourcePropType;
  readonly onPress: () => void;
  /** Below the texts. */
  readonly children?: ReactNode;
}

/** What friends are good for, among what home has to tell. */
export function AnnouncementCell(props: AnnouncementCellProps) {
  const { headerTitle, title, subtitle, picture, backgroundImage, onPress, children, ...cellProps } = props;
  return (
    <GenericVerticalCarouselCell
      headerTitle={headerTitle}
      title={title}
      description={subtitle}
      linePicture={picture}
      layout={cellProps.layout}
      backgroundImage={backgroundImage}
      onPress={pressOnCell(cellProps, onPress)}
    >
      <View style={styles.row}>
        <View style={styles.texts}>
          <FittingText numberOfLines={1} minimumFontScale={0.5} style={styles.title}>
            {title}
          </FittingText>
          <FittingText numberOfLines={2} minimumFontScale={0.7} style={styles.subtitle}>
            {subtitle}
          </FittingText>
          {children}
        </View>
        <Image source={picture} resizeMode="contain" style={styles.picture} />
      </View>
    </GenericVerticalCarouselCell>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flex: 1, gap: 6 },
  title: { textAlign: 'left', fontFamily: FontNames.museo700, fontSize: 20, color: NeutralColors.white },
  subtitle: { ...Fonts.label3, textAlign: 'left', color: NeutralColors.white },
  picture: { width: 96, height: 86 },
});
