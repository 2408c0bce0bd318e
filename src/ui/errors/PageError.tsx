import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, type ImageSourcePropType, ScrollView, StyleSheet, Text } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { StandardPrimaryButton } from '../buttons/StandardPrimaryButton';
import { StandardSecondaryButton } from '../buttons/StandardSecondaryButton';
import { Fonts, MainColors, NeutralColors } from '../theme/tokens';
import '../texts/uiTexts';

interface PageErrorProps {
  readonly onRetry: () => void;
  /** Leads away from the page; without it the player can only try again. */
  readonly onLeave?: (() => void) | undefined;
  /** What has happened, if it is not that the page did not come. */
  readonly picture?: ImageSourcePropType;
  readonly title?: string;
  readonly message?: string;
}

/** Takes the place of a page that does not come, or that has failed. */
export const PageError = observer(function PageError({
  onLeave,
  onRetry,
  picture = Images.image_web_page_error,
  title = loc('page_error_title'),
  message = loc('page_error_message'),
}: PageErrorProps) {
  const [isLow, setLow] = useState(false);
  return (
    <ScrollView
      alwaysBounceVertical={false}
      onLayout={({ nativeEvent }) => setLow(nativeEvent.layout.height < kLow)}
      style={styles.screen}
      contentContainerStyle={[styles.content, isLow && styles.low]}
    >
      <Image source={picture} style={isLow && styles.smallPicture} />
      <Text maxFontSizeMultiplier={isLow ? kLargest : undefined} style={styles.title}>
        {title}
      </Text>
      <Text maxFontSizeMultiplier={isLow ? kLargest : undefined} style={styles.message}>
        {message}
      </Text>
      <StandardPrimaryButton buttonSize="large" onPress={onRetry}>
        {loc('page_error_retry')}
      </StandardPrimaryButton>
      {onLeave && (
        <StandardSecondaryButton buttonSize="large" onPress={onLeave}>
          {loc('page_error_back')}
        </StandardSecondaryButton>
      )}
    </ScrollView>
  );
});

/** Points. A lower page needs the room for what the picture is about. */
const kLow = 480;
/** Large texts leave a low page no room for its button. */
const kLargest = 1.3;

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: MainColors.screenBackground },
  // Large texts need more than a small screen.
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 32 },
  // Its button is to be seen at once.
  low: { gap: 8, paddingVertical: 12 },
  smallPicture: { width: 122, height: 107 },
  title: { ...Fonts.label4, color: NeutralColors.quillInk, textAlign: 'center' },
  message: { ...Fonts.label2, maxWidth: 320, color: NeutralColors.slate, textAlign: 'center' },
});
