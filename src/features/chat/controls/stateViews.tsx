/** What a chat shows in place of messages. */
import type { ReactNode } from 'react';
import {
  Image,
  StyleSheet,
  Text,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { OverlaySubtext, OverlayTitle } from '@/ui/overlay/standard/overlayTexts';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';
import { chatColours } from './chatColours';

/** A line for an empty chat. */
export const ConversationBanner = ({ message, style }: { message: string; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.banner, style]}>
    <FittingText adjustsFontSizeToFit={false} style={styles.bannerText}>
      {message}
    </FittingText>
  </View>
);

/**
 * The parts stand in one centred column: picture, title, message, link. Title and message are
 * drawn in every case. The link needs both `linkMessage` and `onPress`, so a text without a
 * handler does not appear, nor does a handler without a text.
 */
interface ConversationContentProps {
  /**
   * Its style sets a margin but no width or height, so a bundled picture takes its own size and a
   * remote one needs dimensions in its source.
   */
  topImageAsset?: ImageSourcePropType;
  title: string;
  /**
   * A node, so a caller can pass nested text as well as a string. It is given `numberOfLines` 0,
   * which in React Native sets no limit.
   */
  message: ReactNode;
  linkMessage?: string;
  /**
   * Stands before the link's text and is drawn only with it. It is tinted in the text's colour, so
   * the picture's shape counts and not its own colours.
   */
  linkMessageAsset?: ImageSourcePropType;
  /** Without it there is no link. */
  onPress?: (() => unknown) | undefined;
  /**
   * Each entry follows the built-in style, and later values win one property at a time. With `{
   * title: { fontSize: 30 } }` the size goes from 23 to 30 while the line height stays 28, so a
   * larger size needs its own `lineHeight`.
   */
  overrideStyles?: {
    root?: StyleProp<ViewStyle>;
    title?: StyleProp<TextStyle>;
    message?: StyleProp<TextStyle>;
    linkMessageAsset?: StyleProp<ImageStyle>;
    linkMessageText?: StyleProp<TextStyle>;
  };
}

/** Why there is no chat, and where that can be changed. */
export const ConversationContent = ({
  topImageAsset,
  title,
  message,
  linkMessage,
  linkMessageAsset,
  onPress,
  overrideStyles = {},
}: ConversationContentProps) => (
  <View style={[styles.content, overrideStyles.root]}>
    {topImageAsset && <Image source={topImageAsset} style={styles.picture} />}
    <OverlayTitle style={[styles.title, overrideStyles.title]}>{title}</OverlayTitle>
    <OverlaySubtext numberOfLines={0} style={[styles.message, overrideStyles.message]}>
      {message}
    </OverlaySubtext>
    {linkMessage && onPress && (
      <BetterTouchableOpacity accessibilityRole="link" onPress={onPress} style={styles.link}>
        {linkMessageAsset && (
          <Image source={linkMessageAsset} style={[styles.linkIcon, overrideStyles.linkMessageAsset]} />
        )}
        <Text style={[styles.linkText, overrideStyles.linkMessageText]}>{linkMessage}</Text>
      </BetterTouchableOpacity>
    )}
  </View>
);

/**
 * The banner's text is held in by padding on narrow screens and by `maxWidth` on wide ones: a
 * banner 360 wide leaves 360 - 2 * 32 = 296 for it, while one 500 wide would leave 436, of which
 * it takes at most 320.
 */
const styles = StyleSheet.create({
  banner: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32, paddingVertical: 18 },
  bannerText: { ...Fonts.label2, maxWidth: 320, textAlign: 'center', color: chatColours.note },
  content: { flexShrink: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  picture: { marginBottom: 14 },
  title: { fontSize: 23, lineHeight: 28, color: NeutralColors.quillInk, textAlign: 'center' },
  message: { marginTop: 8, fontSize: 17, lineHeight: 23, color: chatColours.note, textAlign: 'center' },
  link: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, marginTop: 10 },
  linkIcon: { width: 25, height: 25, tintColor: chatColours.name },
  linkText: { fontFamily: FontNames.museo500, fontSize: 17, color: chatColours.name, textDecorationLine: 'underline' },
});
