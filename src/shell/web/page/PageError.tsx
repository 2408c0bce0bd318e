/*
 * Shows a picture, a title, a message and one or two buttons where a web page could not be shown.
 * It keeps no state: the caller decides when it appears, and the buttons only call back.
 */
import { observer } from 'mobx-react-lite';
import { Image, ScrollView, StyleSheet, Text } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { Fonts, MainColors, NeutralColors } from '@/ui/theme/tokens';
import '../texts/webTexts';

interface PageErrorProps {
  /**
   * Called with each press. The component neither disables the button nor removes itself, so the
   * caller has to take it away once a new attempt begins.
   */
  readonly onRetry: () => void;
  /** Leads away from the page; without it the player can only try again. */
  readonly onLeave?: (() => void) | undefined;
}

/** Takes the place of a page that does not come. */
export const PageError = observer(function PageError({ onLeave, onRetry }: PageErrorProps) {
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content} alwaysBounceVertical={false}>
      <Image source={Images.image_web_page_error} />
      <Text style={styles.title}>{loc('web_page_error_title')}</Text>
      <Text style={styles.message}>{loc('web_page_error_message')}</Text>
      <StandardPrimaryButton buttonSize="large" onPress={onRetry}>
        {loc('web_page_error_retry')}
      </StandardPrimaryButton>
      {onLeave && (
        <StandardSecondaryButton buttonSize="large" onPress={onLeave}>
          {loc('web_page_error_back')}
        </StandardSecondaryButton>
      )}
    </ScrollView>
  );
});

/**
 * `absoluteFill` lays the screen over its whole parent without taking room from its siblings. With
 * `flexGrow`, short content is centred in the full height, while longer content grows past it and
 * scrolls.
 */
const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: MainColors.screenBackground },
  // Large texts need more than a small screen.
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 32 },
  title: { ...Fonts.label4, color: NeutralColors.quillInk, textAlign: 'center' },
  message: { ...Fonts.label2, maxWidth: 320, color: NeutralColors.slate, textAlign: 'center' },
});
