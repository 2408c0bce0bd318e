import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { LocaleCode } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';
import { EventCell } from '@/features/events';
import { CarouselCellLayout, type CarouselCellProps, pressOnCell } from '@/features/games-list';
import { RightImageCarouselCell, useIsCarouselLine, useIsPageOfHome } from '@/features/games-list/later';
import { QuickPlayColors } from '../featureColours';
import { textOf } from '../models/eventContents';
import { QuickPlayEventsTaxonomy } from '../QuickPlayEventsTaxonomy';
import { playableGames } from '../slots';
import '../texts/quickPlayTexts';
import { QuickPlayEventsActionButton } from './QuickPlayEventsActionButton';
import { QuickPlayEventsViewResult } from './QuickPlayEventsViewResult';
import { QuickPlayLeaderboardCountdown } from './QuickPlayLeaderboardCountdown';

const leaderboardUIStore = () => DependencyContainer.get(ScreenStoreTypes.QuickPlayEventsLeaderboard);

/** What the event says of the player's week, or else the app. Observable. */
function subtitleOf(hasResults: boolean): string {
  const { localizedData } = DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents);
  const say = (name: string, key: string) => textOf(localizedData, name) ?? loc(key);
  if (!leaderboardUIStore().shouldShowLeaderboard) {
    return say('carousel_subtitle_no_leaderboard_text', 'lrm3_quick_play_event_lobby_subtitle_no_leaderboard');
  }
  return hasResults
    ? say('carousel_subtitle_result_text', 'lrm3_quick_play_event_lobby_subtitle_result')
    : say('carousel_subtitle_text', 'lrm3_quick_play_event_lobby_subtitle');
}

/** What the page of the carousel says. A line has room for the first. Observable. */
function pageTexts(hasResults: boolean, isLine: boolean): readonly [title: string | undefined, message?: string] {
  const { runningGame } = DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents);
  if (!runningGame) return [loc('quick_play_intro_subtext'), subtitleOf(hasResults)];
  const isStillRunning = loc('quick_play_still_running');
  return isLine ? [isStillRunning] : [playableGames.find(runningGame.gameType)?.title(), isStillRunning];
}

/** Other languages and small screens have less room. */
function countdownText(hasResults: boolean): string {
  if (hasResults) return loc('lrm3_quick_play_event_times_up');
  const isShort = DeviceInfoService.isSmallScreenDevice() || LocUtils.getCurrentLocaleCode() !== LocaleCode.EN;
  return loc(isShort ? 'lrm3_quick_play_event_time_left_short' : 'lrm3_quick_play_event_time_left_long');
}

/** Quick play among other events, and in the carousel on home. */
export default observer(function QuickPlayEventsCarouselCell(props: CarouselCellProps) {
  const { currentChallenge } = DependencyContainer.get(DomainStoreTypes.QuickPlayEvents);
  const store = DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents);
  const isPageOfHome = useIsPageOfHome();
  const isLine = useIsCarouselLine();
  if (!currentChallenge) return null;
  // Last week's results wait in the lobby. Home says nothing of them.
  const hasResults = leaderboardUIStore().shouldShowResults && !isPageOfHome;
  const { challengeModel } = currentChallenge;
  const { assets, runningGame, styles } = store;
  const title = loc('lrm3_quick_play_event_lobby_title');
  const useEventsTabLayout = props.layout === CarouselCellLayout.EventsTab;
  const press = pressOnCell(props, () => {
    if (useEventsTabLayout) {
      const isNew = !challengeModel.localState.isSeenInEventsTab;
      QuickPlayEventsTaxonomy.trackEventTabCellClick(store.isEventOn, isNew, challengeModel.name);
    } else QuickPlayEventsTaxonomy.trackFeatureCarouselCellClick(store.isEventOn);
    if (runningGame) return store.startGame(runningGame);
    return store.navigateToQuickPlayEventsScreen(useEventsTabLayout ? Taxonomy.fifthTab : Taxonomy.feature_carousel);
  });
  const picture = assets.icon_url ?? Images.event_quick;
  if (useEventsTabLayout) {
    return (
      <EventCell
        title={title}
        description={runningGame ? loc('quick_play_still_running') : subtitleOf(hasResults)}
        picture={picture}
        plate={styles.background_gradient ?? QuickPlayColors.plate}
        challengeModel={challengeModel}
        onPress={press}
      />
    );
  }
  const timeLeft = countdownText(hasResults);
  const [pageTitle, message] = pageTexts(hasResults, isLine);
  return (
    <RightImageCarouselCell
      headerTitle={title}
      title={pageTitle}
      description={message}
      image={picture}
      backgroundImage={assets.background_url}
      renderRightHeader={() => !runningGame && <QuickPlayLeaderboardCountdown stringFormat={timeLeft} style={kClock} />}
      onPress={press}
    >
      {hasResults ? (
        <QuickPlayEventsViewResult />
      ) : (
        <QuickPlayEventsActionButton text={runningGame && loc('quick_play_continue')} />
      )}
    </RightImageCarouselCell>
  );
});

/** Beside the picture, which reaches up to the header. */
const kClock = { alignSelf: 'flex-end', height: 19, marginRight: 100 } as const;
