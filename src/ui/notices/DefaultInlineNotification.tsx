import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextProps, type TextStyle, View, type ViewStyle } from 'react-native';
import { spokenLabel } from '@/core/text/spokenLabel';
import { HighlightText } from '../controls/HighlightText';
import { useAnnouncement } from '../platform/announce';
import { grownLines } from '../platform/boxedText';
import { FittingText } from '../platform/FittingText';
import { FontNames, Fonts, NeutralColors, semantic } from '../theme/tokens';

export interface DefaultInlineNotificationProps {
  title?: string | undefined;
  /** Its parts between "<b>" and "</b>" stand out. */
  message?: string | undefined;
  /** What is said in place of these texts, where they need the picture beside them. */
  spoken?: string | undefined;
  /** An avatar, an icon or an emblem. */
  renderLeftDecoration?: (() => ReactNode) | undefined;
  /** A progress bar, a word in tiles or a button below the texts. */
  renderLowerDecoration?: (() => ReactNode) | undefined;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  messageStyle?: StyleProp<TextStyle>;
  messageHighlightStyle?: StyleProp<TextStyle>;
  messageProps?: TextProps | undefined;
}

/** How notices look: a picture at the left, a title and a message beside it. They are said, too. */
export function DefaultInlineNotification({
  title,
  message,
  spoken = spokenLabel(title, message),
  renderLeftDecoration,
  renderLowerDecoration,
  style,
  titleStyle,
  messageStyle,
  messageHighlightStyle,
  messageProps: { onPress: _onPress, ...messageProps } = {},
}: DefaultInlineNotificationProps) {
  useAnnouncement(spoken);
  return (
    <View style={[styles.row, style]}>
      {renderLeftDecoration?.()}
      <View style={styles.column}>
        <View style={styles.texts}>
          {title !== undefined && (
            <FittingText numberOfLines={1} style={[styles.title, titleStyle]}>
              {title}
            </FittingText>
          )}
          {message !== undefined && (
            <HighlightText
              adjustsFontSizeToFit
              minimumFontScale={0.8}
              numberOfLines={grownLines(2)}
              textBreakStrategy="balanced"
              {...messageProps}
              baseTextStyle={[styles.message, messageStyle]}
              highlightTextStyle={[styles.message, styles.highlight, messageHighlightStyle]}
            >
              {message}
            </HighlightText>
          )}
        </View>
        {renderLowerDecoration && <View style={styles.lower}>{renderLowerDecoration()}</View>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', padding: 10 },
  column: { flex: 1 },
  texts: { justifyContent: 'center', paddingHorizontal: 10 },
  title: { ...Fonts.superscript1, color: NeutralColors.white },
  message: { ...Fonts.label2, color: semantic.noticeText },
  highlight: { fontFamily: FontNames.museo500 },
  lower: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: 2, paddingHorizontal: 10 },
});
