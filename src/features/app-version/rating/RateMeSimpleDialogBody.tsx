import { observer } from 'mobx-react-lite';
import { Image } from 'react-native';
import { Images } from '@/assets/images';
import { isAndroid } from '@/core/build/isAndroid';
import { loc } from '@/core/text/loc';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import '../texts/appVersionTexts';
import { RateMeTaxonomy } from './RateMeTaxonomy';

interface RateMeSimpleDialogBodyProps {
  readonly onPositiveRating: () => unknown;
  readonly onNotNowPress: () => unknown;
}

export const RateMeSimpleDialogBody = observer(({ onPositiveRating, onNotNowPress }: RateMeSimpleDialogBodyProps) => (
  <StandardDialogWithHeader
    debugBreadcrumbName="RateMeSimpleDialogBody"
    topOverflowContent={<Image source={Images.image_rate_app} />}
    title={loc('rateme_simple_dialog_title')}
    message={loc(isAndroid() ? 'rateme_simple_dialog_body_android' : 'rateme_simple_dialog_body_ios')}
    buttonText={loc('rateme_simple_dialog_button_yes')}
    onPress={() => {
      RateMeTaxonomy.trackDialogRateUsClicked();
      return onPositiveRating();
    }}
    secondaryButtonText={loc('rateme_dialog_close')}
    onPressSecondary={onNotNowPress}
    onClosePress={onNotNowPress}
  />
));
