import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { EventCell } from '@/features/events';
import { CarouselCellLayout, type CarouselCellProps, pressOnCell } from '@/features/games-list';
import { RightImageCarouselCell } from '@/features/games-list/later';
import { useDependency } from '@/ui/hooks/useDependency';
import { QuickPlayColors } from '../featureColours';
import { textOf } from '../models/eventContents';
import { QuickPlayEventsTaxonomy } from '../QuickPlayEventsTaxonomy';
import '../texts/quickPlayTexts';
import { QuickPlayEventsActionButton } from './QuickPlayEventsActionButton';

/** What the event says of itself, or else the app. Observable. */
function subtitleOf(): string {
  const { localizedData } = DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents);
  return (
    textOf(localizedData, 'carousel_subtitle_no_leaderboard_text') ??
    loc('lrm3_quick_play_event_lobby_subtitle_no_leaderboard')
  );
}

/** Quick play among other events, and in the carousel on home. */
export default observer(function QuickPlayEventsCarouselCell(props: CarouselCellProps) {
  const { currentChallenge } = useDependency(DomainStoreTypes.QuickPlayEvents);
  const store = useDependency(ScreenStoreTypes.QuickPlayEvents);
  if (!currentChallenge) return null;
  const { challengeModel } = currentChallenge;
  const { assets, styles } = store;
  const title = loc('lrm3_quick_play_event_lobby_title');
  const useEventsTabLayout = props.layout === CarouselCellLayout.EventsTab;
  const press = pressOnCell(props, () => {
    if (useEventsTabLayout) {
      const isNew = !challengeModel.localState.isSeenInEventsTab;
      QuickPlayEventsTaxonomy.trackEventTabCellClick(store.isEventOn, isNew, challengeModel.name);
    } else QuickPlayEventsTaxonomy.trackFeatureCarouselCellClick(store.isEventOn);
    return store.navigateToQuickPlayEventsScreen(useEventsTabLayout ? Taxonomy.fifthTab : Taxonomy.feature_carousel);
  });
  const picture = assets.icon_url ?? Images.event_quick;
  if (useEventsTabLayout) {
    return (
      <EventCell
        title={title}
        description={subtitleOf()}
        picture={picture}
        plate={styles.background_gradient ?? QuickPlayColors.plate}
        challengeModel={challengeModel}
        onPress={press}
      />
    );
  }
  return (
    <RightImageCarouselCell
      headerTitle={title}
      title={loc('quick_play_duel_title')}
      description={subtitleOf()}
      image={picture}
      backgroundImage={assets.background_url}
      onPress={press}
    >
      <QuickPlayEventsActionButton />
    </RightImageCarouselCell>
  );
});
