/*
 * Draws the page that stands in for an empty inbox: a picture, a title and a subtitle, all from
 * fixed assets and localised texts.
 */
import { observer } from 'mobx-react-lite';
import { Image, ScrollView, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, semantic } from '@/ui/theme/tokens';

/** Otto has no letter for the player. */
export const NothingInInbox = observer(function NothingInInbox() {
  // It scrolls, so that long translations or a low screen cut nothing off. The texts keep their
  // size, as fitting is turned off for them.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Image source={Images.image_inbox_empty} style={styles.otto} />
      <FittingText adjustsFontSizeToFit={false} style={styles.title}>
        {loc('inbox_empty_title')}
      </FittingText>
      <FittingText adjustsFontSizeToFit={false} style={styles.subtitle}>
        {loc('inbox_empty_subtitle')}
      </FittingText>
    </ScrollView>
  );
});

/**
 * `flexGrow` lets the page fill the screen, without which there would be no height to centre in.
 * The larger padding below, 64 against 24, lifts the content by 20.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24, paddingBottom: 64 },
  otto: { width: '100%', maxWidth: 330, height: 200, resizeMode: 'contain' },
  title: {
    marginTop: 24,
    fontFamily: FontNames.museo300,
    fontSize: 25,
    lineHeight: 30,
    color: NeutralColors.quillInk,
    textAlign: 'center',
  },
  subtitle: {
    marginTop: 8,
    fontFamily: FontNames.museo300,
    fontSize: 19,
    lineHeight: 25,
    color: semantic.quietText,
    textAlign: 'center',
  },
});
