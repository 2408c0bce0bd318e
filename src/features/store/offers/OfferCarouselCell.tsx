import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { getPackageImage } from '@/features/economy';
import { type CarouselCellProps, pressOnCell } from '@/features/games-list';
import { RightImageCarouselCell } from '@/features/games-list/later';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { offerImage } from '../models/offerImage';

/** A dressed-up package in the carousel of home. It leads to its place in the store. */
export default observer(function OfferCarouselCell(props: CarouselCellProps) {
  const { activeFeatureCarouselOffer: offer } = DependencyContainer.get(DomainStoreTypes.Offers);
  const storeScreenStore = DependencyContainer.get(ScreenStoreTypes.Store);
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  const packageModel = DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(
    offer?.offerData.package_identifier,
  );
  const { header, title, subtitle } = offer?.localizedFeatureCarouselConfigData ?? {};
  if (!offer || !packageModel || !header) return null;
  const picture = storeScreenStore.uriForThumbnail(packageModel) ?? getPackageImage(packageModel.thumbnail_image);
  const openStore = () =>
    void navigationService.navigate({
      routeName: NavigationRouteName.Store,
      params: { tabKey: storeScreenStore.sectionIdOf(packageModel.package_identifier) },
    });
  return (
    <RightImageCarouselCell
      headerTitle={header}
      title={title}
      description={subtitle}
      image={picture}
      backgroundImage={offerImage(offer.localizedFeatureCarouselBackgroundImageName) ?? undefined}
      layout={props.layout}
      onPress={pressOnCell(props, openStore)}
    />
  );
});
