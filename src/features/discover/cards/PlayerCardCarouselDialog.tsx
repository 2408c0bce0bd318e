import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import {
  FlatList,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { SourceType, UserModel } from '@/features/players';
import { kStandardDialogScalingPercentage } from '@/ui/dialog/dialogConstants';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { DialogCloseButton } from '@/ui/dialog/standard/DialogCloseButton';
import { DialogStage } from '@/ui/dialog/standard/DialogStage';
import { DialogTapToClose } from '@/ui/dialog/standard/DialogTapToClose';
import { DialogTheme } from '@/ui/dialog/standard/DialogTheme';
import { StandardDialogAnimation } from '@/ui/dialog/standard/StandardDialogAnimation';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { OverlayPaginationLeftButton, OverlayPaginationRightButton } from '@/ui/overlay/slides/paginationButtons';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../texts/discoverTexts';
import { DialogType } from '../models/DialogType';
import { cellTypeOf, lookOf } from '../models/matchMakingLooks';
import { PartyProfileCard } from '../slots';
import { DiscoverBackgroundGradient } from './DiscoverCellBackground';
import { PlayerRecord } from './PlayerRecord';
import { ProfileCard } from './ProfileCard';

export interface PlayerCardCarouselDialogProps {
  readonly users: readonly UserModel[];
  readonly initialCardIndex?: number | undefined;
  readonly type?: DialogType | undefined;
  /** Colours all cards as for this reason, whatever the players were suggested for. */
  readonly overrideCellTypes?: SourceType | undefined;
  /** Games from these cards are the match of the day. */
  readonly isMotD?: boolean | undefined;
}

/** Scroll events matter only when a card has come to rest. */
const kAtTheEndOnly = Number.MAX_SAFE_INTEGER;

/** The cards of players side by side, to swipe through. */
export function PlayerCardCarouselDialog({ users, initialCardIndex = 0, ...looks }: PlayerCardCarouselDialogProps) {
  // A page is as wide as the screen, in the dialog's own points.
  const width = useWindowDimensions().width / kStandardDialogScalingPercentage;
  const first = Math.max(0, Math.min(initialCardIndex, users.length - 1));
  const [index, setIndex] = useState(first);
  const list = useRef<FlatList<UserModel>>(null);
  useRecords(users);

  const rest = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const place = nativeEvent.contentOffset.x / width;
    if (Math.abs(place - Math.round(place)) * width <= 1) setIndex(Math.round(place));
  };
  const { page } = styleCache.getOrCreateStyle(width);
  return (
    <>
      <DialogTapToClose style={StyleSheet.absoluteFill} />
      <DialogStage artOverlap={0} hasInventoryBar={false} canScroll={false}>
        <StandardDialogAnimation>
          <FlatList
            ref={list}
            horizontal
            pagingEnabled
            data={users}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item }) => (
              <View style={page}>
                <PlayerCard user={item} {...looks} />
              </View>
            )}
            getItemLayout={(_, place) => ({ length: width, offset: width * place, index: place })}
            initialScrollIndex={first}
            initialNumToRender={1}
            windowSize={3}
            showsHorizontalScrollIndicator={false}
            scrollEventThrottle={kAtTheEndOnly}
            onScroll={rest}
            onMomentumScrollEnd={rest}
            style={{ width }}
          />
          {users.length > 1 && (
            <Place index={index} count={users.length} onStep={to => list.current?.scrollToIndex({ index: to })} />
          )}
        </StandardDialogAnimation>
      </DialogStage>
      <DialogBackButtonHandler />
    </>
  );
}

/** Asks how the player has fared against those on the cards. */
function useRecords(users: readonly UserModel[]): void {
  const playerStatsStore = DependencyContainer.get(DomainStoreTypes.Stats);
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  useMountEffect(() => {
    void playerStatsStore.fetchUserRivalriesStats(users);
    const unknown = users.flatMap(({ id }) => (playerStatsStore.getStatsModel(id) ? [] : id));
    playerStatsStore
      .fetchUserStats(unknown)
      .catch(error => loggingService.warn('PlayerCardCarouselDialog fetchUserStats', error));
  });
}

type PlayerCardProps = Pick<PlayerCardCarouselDialogProps, 'type' | 'overrideCellTypes' | 'isMotD'> & {
  readonly user: UserModel;
};

const PlayerCard = observer(function PlayerCard({ user, type, overrideCellTypes, isMotD }: PlayerCardProps) {
  const cellType = cellTypeOf(overrideCellTypes ?? user.source_set ?? 'NonDiscover');
  return (
    <View>
      {type === DialogType.Party ? (
        <PartyProfileCard user={user} />
      ) : (
        <ProfileCard
          user={user}
          isMotD={isMotD}
          backgroundImage={Images.bg_matchmaking_neutralbg}
          backgroundImageTint={lookOf(cellType).tint}
          backgroundGradient={<DiscoverBackgroundGradient cellType={cellType} />}
          headerTextColor={NeutralColors.white}
          cardBodyRenderItem={drawRecord}
        />
      )}
      <DialogCloseButton dialogTheme={DialogTheme.Dark} />
    </View>
  );
});

const drawRecord = (user: UserModel) => <PlayerRecord user={user} />;

interface PlaceProps {
  readonly index: number;
  readonly count: number;
  readonly onStep: (index: number) => void;
}

/** Which of the cards it is, and the way to the others without a swipe. */
const Place = observer(({ index, count, onStep }: PlaceProps) => (
  <View style={styles.place}>
    <OverlayPaginationLeftButton currentIndex={index} onPress={() => onStep(index - 1)} />
    <Text style={styles.placeText}>{sprintf(loc('player_card_place'), index + 1, count)}</Text>
    <OverlayPaginationRightButton currentIndex={index} slideCount={count} onPress={() => onStep(index + 1)} />
  </View>
));

const styles = StyleSheet.create({
  place: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    gap: 12,
    height: 44,
    marginTop: -8,
  },
  placeText: {
    minWidth: 70,
    textAlign: 'center',
    fontFamily: FontNames.museo500,
    fontSize: 16,
    color: NeutralColors.white,
  },
});

const styleCache = new StyleCache((width: number) =>
  StyleSheet.create({
    // Room for the card's shadow.
    page: { alignItems: 'center', justifyContent: 'center', width, paddingVertical: 24 },
  }),
);
