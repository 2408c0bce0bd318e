/*
 * Fills the page when the player on show has no badges. The store's current user decides the
 * wording: players looking at their own case get an explanation and a link to the help pages,
 * while somebody else's case gets one sentence with that player's name. Pressing the link is
 * counted first and then passed on to the native side.
 */
import { observer } from 'mobx-react-lite';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNProfileBridge } from '@/features/players';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, semantic } from '@/ui/theme/tokens';
import { BadgeCaseTaxonomy } from './BadgeCaseTaxonomy';

/**
 * Both optional calls let the press pass quietly where the native module, or this method of it,
 * does not exist. The press is counted even then.
 */
function openHelp(): void {
  BadgeCaseTaxonomy.trackBadgesFAQButtonClicked();
  nativeModule<RNProfileBridge>('RNProfileBridge')?.openHelpshift?.(false);
}

/** Tells players without a badge how badges are won. */
export const BadgeCaseEmptyState = observer(function BadgeCaseEmptyState() {
  // There are three cases. The player's own page has title, text and link; another player's has
  // only the title with the name; and while no user is set, the general title stands alone, since
  // isLoggedInUser is false then.
  const { currentUser, isLoggedInUser } = DependencyContainer.get(ScreenStoreTypes.BadgeCase);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.badges}>
        <Image source={Images.null_state_badge1} />
        <Image source={Images.null_state_badge2} style={styles.middle} />
        <Image source={Images.null_state_badge3} />
      </View>
      <FittingText adjustsFontSizeToFit={false} style={styles.title}>
        {isLoggedInUser || !currentUser
          ? loc('badge_case_null_state_description_a')
          : sprintf(loc('badge_case_null_state_other'), currentUser.displayName)}
      </FittingText>
      {isLoggedInUser && (
        <>
          <FittingText adjustsFontSizeToFit={false} style={styles.text}>
            {loc('badge_case_null_state_description_b')}
          </FittingText>
          <BetterTouchableOpacity accessibilityRole="link" onPress={openHelp} style={styles.link}>
            <FittingText style={styles.linkText}>{loc('badge_case_faq_button_text')}</FittingText>
          </BetterTouchableOpacity>
        </>
      )}
    </ScrollView>
  );
});

/**
 * flexGrow centres short content on the page and still lets longer content scroll. The middle
 * picture overlaps each neighbour by 20, and its zIndex keeps it in front of both.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  badges: { flexDirection: 'row', alignItems: 'center' },
  middle: { zIndex: 1, marginHorizontal: -20 },
  title: {
    marginTop: 24,
    fontFamily: FontNames.museo700,
    fontSize: 19,
    lineHeight: 24,
    color: semantic.text,
    textAlign: 'center',
  },
  text: { ...Fonts.label2, marginTop: 8, color: semantic.quietText, textAlign: 'center' },
  link: { marginTop: 15 },
  linkText: { ...Fonts.label2, color: semantic.act },
});
