import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { loc } from '@/core/text/loc';
import { ChallengeCountdown } from '@/features/challenges';
import { CarouselCellLayout, type CarouselCellProps, GameListTaxonomy, pressOnCell } from '@/features/games-list';
import { GenericVerticalCarouselCell } from '@/features/games-list/later';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { EventPlateColors } from '../featureColours';
import { EventCell, EventProgress } from '../slots';
import '../texts/eventTexts';
import type { CurrentDooberEvent } from './DooberEventsChallengeStore';
import { DooberEventsProgressBar } from './DooberEventsProgressBar';
import { openDooberEvent } from './openDooberEvent';

/** The event in which players collect items. */
export default observer(function DooberEventsCarouselCell(props: CarouselCellProps) {
  const event = DependencyContainer.get(DomainStoreTypes.DooberEventsChallenge).currentChallenge;
  if (!event) return null;
  const isOnTab = props.layout === CarouselCellLayout.EventsTab;
  const { challengeModel, percentComplete, subtitle, title, widgetImageSource } = event;
  const open = pressOnCell(props, () => {
    GameListTaxonomy.trackDooberEventsCarouselCellPress(
      challengeModel,
      isOnTab ? Taxonomy.fifthTab : Taxonomy.gamesList,
    );
    openDooberEvent();
  });
  if (isOnTab) {
    return (
      <EventCell
        title={title}
        description={subtitle}
        picture={widgetImageSource}
        plate={EventPlateColors.doober}
        challengeModel={challengeModel}
        isCompleted={percentComplete >= 1}
        onPress={open}
      >
        <EventProgress progress={event.progress} goal={event.goal} />
      </EventCell>
    );
  }
  return (
    <GenericVerticalCarouselCell
      headerTitle={event.widgetTitle}
      title={title}
      description={subtitle}
      linePicture={widgetImageSource}
      renderRightHeader={() => <EventState event={event} />}
      backgroundImage={event.bannerImageSource}
      layout={props.layout}
      onPress={open}
    >
      <Image source={widgetImageSource} style={styles.picture} />
      <View style={styles.texts}>
        <FittingText numberOfLines={1} style={styles.title}>
          {title}
        </FittingText>
        {challengeModel.isActive ? (
          <DooberEventsProgressBar challenge={event} style={styles.bar} />
        ) : (
          <Text style={styles.subtitle}>{subtitle}</Text>
        )}
      </View>
    </GenericVerticalCarouselCell>
  );
});

const EventState = observer(function EventState({ event }: { event: CurrentDooberEvent }) {
  const { challengeModel, percentComplete, widgetCompleteText } = event;
  if (challengeModel.isExpired || percentComplete < 1)
    return <ChallengeCountdown challengeModel={challengeModel} style={styles.state} textStyle={styles.stateText} />;
  return (
    <Text style={[styles.state, styles.stateText]}>
      {widgetCompleteText || loc('lrm3_game_events_next_event_coming_soon')}
    </Text>
  );
});

const kPicture = 141;

const styles = StyleSheet.create({
  picture: { position: 'absolute', right: 0, bottom: 0, width: kPicture, height: 98, resizeMode: 'contain' },
  texts: { marginTop: 14, marginRight: kPicture, gap: 12 },
  title: { fontFamily: FontNames.museo700, fontSize: 22, lineHeight: 27, color: NeutralColors.white },
  subtitle: { fontFamily: FontNames.museo300, fontSize: 16, color: NeutralColors.white },
  bar: { height: 16 },
  state: { alignSelf: 'flex-end', zIndex: 1 },
  stateText: { fontFamily: FontNames.museo300, fontSize: 15, textAlign: 'right', color: NeutralColors.white },
});
