/*
 * Presents the perks of giving a phone number and leads on to the entry dialog. Mounting it counts
 * the view and uses up one of the player's showings; after that the main button opens
 * PhoneCollectionEntryDialog, the second one opens the privacy policy, and closing is counted as a
 * dismissal. The number itself is not handled here.
 */
import { observer } from 'mobx-react-lite';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { HighlightText } from '@/ui/controls/HighlightText';
import { StandardDialogWithBackgroundImage } from '@/ui/dialog/standard/StandardDialogWithBackgroundImage';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, radii, semantic, spacing } from '@/ui/theme/tokens';
import { openPrivacyPolicy } from './openPrivacyPolicy';
import { PhoneCollectionColors } from './PhoneCollectionColors';
import { PhoneCollectionEntryDialog } from './PhoneCollectionEntryDialog';
import { PhoneCollectionTaxonomy as taxonomy } from './PhoneCollectionTaxonomy';
import './texts/phoneTexts';

/**
 * Made once outside the component, so that renders share one object.
 */
const background = { colors: semantic.velvet };

/** Says what a phone number brings. Each showing counts, whatever the player does next. */
export const PhoneCollectionWelcomeDialog = observer(function PhoneCollectionWelcomeDialog() {
  const store = DependencyContainer.get(DomainStoreTypes.PhoneCollection);
  const name = DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.displayName ?? '';
  // This amount is the experiment's and serves the wording only. What is paid is the quantity in
  // the granted package, so the two have to be kept equal for the promise to hold.
  const { coinAmount } = store;
  // Runs on mounting, not on each render, so a change in the observed stores does not use up a
  // further showing. The third showing takes the count from 2 to 3, and shouldShowDialog is false
  // from then on, even while this dialog is still open.
  useMountEffect(() => {
    taxonomy.trackDialogView();
    store.incrementSurfaceCount();
  });
  const goOn = () => DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <PhoneCollectionEntryDialog />);
  // The coin amount goes in twice: as `count` for loc, to choose between the singular and the
  // plural text, and to sprintf, to fill the %d. The second button keeps the dialog open, so a
  // player who has read the policy can still go on.
  return (
    <StandardDialogWithBackgroundImage
      debugBreadcrumbName="PhoneCollectionWelcomeDialog"
      backgroundImage={Images.bg_tiles}
      backgroundGradientProps={background}
      borderColor={PhoneCollectionColors.dialogBorderColor}
      topOverflowContent={<Image source={Images.image_phone_collection} />}
      title={loc('vip_phone_collection_header')}
      message={<HighlightText>{sprintf(loc('vip_phone_collection_welcome_body'), name)}</HighlightText>}
      middleContent={
        <View style={styles.perks}>
          <Perk icon={Images.icon_coin_small}>
            {sprintf(loc('vip_phone_collection_perk1', { count: coinAmount }), coinAmount)}
          </Perk>
          <Perk icon={Images.icon_vip_feedback}>{loc('vip_phone_collection_perk2')}</Perk>
          <Perk icon={Images.icon_vip_star}>{loc('vip_phone_collection_perk3')}</Perk>
        </View>
      }
      buttonText={loc('vip_phone_collection_welcome_primary_cta')}
      onPress={goOn}
      secondaryButtonText={loc('vip_phone_collection_privacy_policy_cta')}
      secondaryButtonProps={{ keepOpenOnPress: true }}
      onPressSecondary={openPrivacyPolicy}
      onClosePress={taxonomy.trackDismiss}
      onOfflineDismissal={taxonomy.trackDisconnected}
    />
  );
});

/**
 * The text takes the width that the icon leaves and is held to two lines, which is the room a
 * translation has.
 */
const Perk = ({ icon, children }: { readonly icon: ImageSourcePropType; readonly children: string }) => (
  <View style={styles.perk}>
    <Image source={icon} resizeMode="contain" style={styles.icon} />
    <FittingText numberOfLines={2} style={styles.text}>
      {children}
    </FittingText>
  </View>
);

const styles = StyleSheet.create({
  perks: {
    gap: 12,
    marginHorizontal: spacing.dialogSide,
    padding: 16,
    borderRadius: radii.cell,
    backgroundColor: PhoneCollectionColors.welcomeMiddleContentBackground,
  },
  perk: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 32, height: 32 },
  text: { flex: 1, fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20, color: NeutralColors.white },
});
