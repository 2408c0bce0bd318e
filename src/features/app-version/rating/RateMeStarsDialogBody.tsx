import { observer } from 'mobx-react-lite';
import { Image } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import '../texts/appVersionTexts';
import { RateMeTaxonomy } from './RateMeTaxonomy';
import { StarRating } from './StarRating';

interface RateMeStarsDialogBodyProps {
  readonly onPositiveRating: () => unknown;
  readonly onNegativeRating: () => unknown;
  readonly onNotNowPress: () => unknown;
}

/** As many stars, or more, are a good word. */
const kPositive = 4;

export const RateMeStarsDialogBody = observer(function RateMeStarsDialogBody({
  onPositiveRating,
  onNegativeRating,
  onNotNowPress,
}: RateMeStarsDialogBodyProps) {
  const controller = useDialogController();
  const rate = (rating: number) => {
    RateMeTaxonomy.trackDialogStarRatingClicked(rating);
    void controller?.dismiss();
    if (rating < kPositive) onNegativeRating();
    else onPositiveRating();
  };
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="RateMeStarsDialogBody"
      topOverflowContent={<Image source={Images.image_rate_app} />}
      title={loc('rateme_dialog_title')}
      message={loc('rateme_dialog_text')}
      middleContent={<StarRating onPress={rate} />}
      buttonText={loc('rateme_dialog_close')}
      onPress={onNotNowPress}
      onClosePress={onNotNowPress}
    />
  );
});
