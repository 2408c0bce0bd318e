import { Linking, StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { openExternalLink } from '@/shell/links/openExternalLink';
import { shownText } from '../models/shownText';
import { textPartsOf } from '../models/textParts';

/** Web pages open in the browser; mail addresses and phone numbers were made of checked characters. */
async function onPressRichContentMessageLink(address: string): Promise<void> {
  if (address.startsWith('https://') || /^http:\/\//i.test(address)) return void openExternalLink(address);
  try {
    await Linking.openURL(address);
  } catch (error) {
    DependencyContainer.get(ServiceTypes.Logging).warn('MessageText', error);
  }
}

interface MessageTextProps {
  text: string;
  /** All of it for those who hear it. The addresses in it are read once more, to be tapped. */
  label: string;
  style: StyleProp<TextStyle>;
}

/** What somebody has written; addresses can be tapped. */
export const MessageText = ({ label, style, text }: MessageTextProps) => (
  <Text aria-label={label} style={style}>
    {textPartsOf(shownText(text)).map((part, place) =>
      part.address === undefined ? (
        part.text
      ) : (
        <Text
          key={place}
          accessibilityRole="link"
          onPress={() => onPressRichContentMessageLink(part.address!)}
          style={styles.link}
        >
          {part.text}
        </Text>
      ),
    )}
  </Text>
);

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
