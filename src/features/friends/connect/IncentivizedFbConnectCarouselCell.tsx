/*
 * Presents the offer to connect as an announcement among the featured cells. Its words and picture
 * come from the shared offer store, and the observer redraws the cell when they change. A press
 * hands over to that store, which counts the click and runs the login.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { CarouselCellProps } from '@/features/games-list';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import '../texts/friendsTexts';
import { AnnouncementCell } from '../AnnouncementCell';
import { ConnectPill } from './ConnectPill';
import { IncentivizedFbConnectTaxonomy } from './IncentivizedFbConnectTaxonomy';

const kSurfacingPoint = 'feature_carousel';

/** The offer among what home has to tell. */
export default observer(function IncentivizedFbConnectCarouselCell(props: CarouselCellProps) {
  const offer = DependencyContainer.get(ScreenStoreTypes.IncentivizedFbConnect);
  // Counted on mount, not while rendering, so that redraws by the observer add no views.
  useMountEffect(() => IncentivizedFbConnectTaxonomy.trackView(kSurfacingPoint));
  return (
    <AnnouncementCell
      {...props}
      headerTitle={loc('lrm3_social_fbconnect_header')}
      title={offer.widgetTitle}
      subtitle={offer.widgetSubtitle}
      picture={offer.icon}
      onPress={() => void offer.connectToFacebook(kSurfacingPoint)}
    >
      <ConnectPill title={loc('new_react_dialog_fb_connect_btn_text')} />
    </AnnouncementCell>
  );
});
