import { observer } from 'mobx-react-lite';
import { Image } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { loc } from '@/core/text/loc';
import type { RNProfileBridge } from '@/features/players';
import { openReviewPage } from '@/shell/links/openAppPage';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import '../texts/appVersionTexts';
import { RateMeSimpleDialogBody } from './RateMeSimpleDialogBody';
import { RateMeStarsDialogBody } from './RateMeStarsDialogBody';
import { RateMeTaxonomy } from './RateMeTaxonomy';

/**
 * The page in the platform's shop. The platforms' own card for ratings does not do behind a button: the system decides
 * whether it shows at all.
 */
const rate = async (): Promise<void> => RateMeTaxonomy.trackReviewRequestProcessed(await openReviewPage());

const write = (): void => nativeModule<RNProfileBridge>('RNProfileBridge')?.openHelpshift?.(true);

/** The same two ways for everybody: who is not happy may say so in public, too. */
const WaysDialog = observer(() => (
  <StandardDialogWithHeader
    debugBreadcrumbName="RateMeWaysDialog"
    topOverflowContent={<Image source={Images.image_rate_app} />}
    title={loc('rateme_ways_title')}
    message={loc('rateme_ways_message')}
    buttonText={loc('rateme_simple_dialog_button_yes')}
    onPress={() => {
      RateMeTaxonomy.trackDialogRateUsClicked();
      return rate();
    }}
    secondaryButtonText={loc('rateme_ways_write')}
    onPressSecondary={write}
    onClosePress={RateMeTaxonomy.trackDialogNotNowClicked}
  />
));

const showWays = () => DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <WaysDialog />);

/** Asks players for a rating. Without `useStarsDialog` the experiment chooses the form. */
export const RateMeDialog = observer(function RateMeDialog(props: { readonly useStarsDialog?: boolean }) {
  const store = DependencyContainer.get(ScreenStoreTypes.RateMe);
  useMountEffect(() => RateMeTaxonomy.trackDialogView());
  const onNotNowPress = RateMeTaxonomy.trackDialogNotNowClicked;
  return (props.useStarsDialog ?? store.useStarsDialog) ? (
    <RateMeStarsDialogBody onPositiveRating={showWays} onNegativeRating={showWays} onNotNowPress={onNotNowPress} />
  ) : (
    <RateMeSimpleDialogBody onPositiveRating={rate} onNotNowPress={onNotNowPress} />
  );
});

export const showRateMeDialog = () => DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <RateMeDialog />);
