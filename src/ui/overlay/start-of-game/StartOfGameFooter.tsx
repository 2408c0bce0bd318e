/*
 * Lays out one centred row with the picture and name of the game type, a thin line, and the flag
 * and name of the language. Whatever is not given is left out, so that the row also works with
 * only one of the two halves. The colour of the texts and the line comes from the surrounding
 * dialog theme.
 */
import { useContext } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View, type ViewProps } from 'react-native';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';
import { LanguageFlag } from '../../controls/LanguageFlag';
import { DialogThemeContext } from '../../dialog/standard/DialogTheme';
import { FittingText } from '../../platform/FittingText';
import { FontNames } from '../../theme/tokens';

interface StartOfGameFooterProps extends ViewProps {
  /**
   * Independent of the name: a picture may stand without one, but the dividing line depends on the
   * name and the locale alone.
   */
  gameTypeImage?: ImageSourcePropType;
  gameTypeName?: string;
  /** The language of the game's words. */
  locale?: LocaleCode;
}

/** The kind of the game and its language. */
export const StartOfGameFooter = ({
  gameTypeImage,
  gameTypeName,
  locale,
  style,
  ...viewProps
}: StartOfGameFooterProps) => {
  const { textColor } = useContext(DialogThemeContext);
  const text = [styles.text, { color: textColor }];
  return (
    <View {...viewProps} style={[styles.row, style]}>
      {gameTypeImage && <Image source={gameTypeImage} style={styles.picture} />}
      {gameTypeName && (
        <FittingText numberOfLines={1} style={text}>
          {gameTypeName}
        </FittingText>
      )}
      {gameTypeName && locale && <View style={[styles.line, { backgroundColor: textColor }]} />}
      {locale && <LanguageFlag language={locale} size="large" style={styles.picture} />}
      {locale && (
        <FittingText numberOfLines={1} style={text}>
          {LocUtils.getLanguageDisplayName(locale)}
        </FittingText>
      )}
    </View>
  );
};

/**
 * The texts may shrink while the pictures keep their 30 points, so a long name gives way before it
 * pushes the flag out of the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 9,
    maxWidth: '100%',
    minHeight: 40,
    marginBottom: 8,
    paddingHorizontal: 12,
  },
  picture: { width: 30, height: 30 },
  line: { width: 1, height: 24, marginHorizontal: 8, opacity: 0.35 },
  text: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 16 },
});
