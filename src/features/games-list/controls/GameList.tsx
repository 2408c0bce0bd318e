import { observer } from 'mobx-react-lite';
import { useImperativeHandle, useRef, useState, type ReactElement, type Ref, type RefObject } from 'react';
import {
  Animated,
  RefreshControl,
  SectionList,
  StyleSheet,
  useWindowDimensions,
  View,
  type HostInstance,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { DependencyContainer, follow, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { GameModel } from '@/features/games';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { PrimaryColors } from '@/ui/theme/tokens';
import type { IDeepLinkableObject } from '@/shell/links/DeepLinkInfo';
import type { ViewRequest } from '@/ui/tour/ViewRequest';
import { openGame } from '../openGame';
import { featureSections } from '../slots';
import { GameListConstants } from '../models/GameListConstants';
import { HeldPlace } from './HeldPlace';
import type { FeatureRow, GameListSection } from '../models/GameListSection';
import { isGameSection, type GameListSectionType } from '../models/GameListSectionType';
import { EmptyFiller } from './EmptyFiller';
import { FoldedResults } from './FoldedResults';
import { hasFloatingButton } from './HomeFloatingButton';
import { sectionHeaders } from './headers/sectionHeaders';
import { drawSections, heightOfRow, layoutOf, registeredSection, type DrawnSection } from './ListLayout';
import { CardRow } from './rows/CardRow';
import { CompletedCell, ResultsCell } from './rows/finishedGameCells';
import { TheirTurnCell } from './rows/TheirTurnCell';
import { YourTurnCell } from './rows/YourTurnCell';
import { linkTarget, type ScrollTo } from './linkTarget';
import { useCoveredHeight } from './useCoveredHeight';
import { usePullToRefresh } from './usePullToRefresh';
import { useVisibleSections, type VisibleSections } from './useVisibleSections';

type Row = GameModel | FeatureRow;
type List = SectionList<Row, DrawnSection>;

interface GameListProps {
  /** Read while drawing. */
  source: { readonly sections: readonly GameListSection[] };
  /** Which kinds stand in this one of two columns, also while they have nothing to show. */
  has?: (type: GameListSectionType) => boolean;
  /** Shared by the columns. */
  visible?: VisibleSections;
  enablePullToRefresh?: boolean;
  /** Home's card hangs over its upper end. */
  isBelowCard?: boolean;
  ListFooterComponent?: ReactElement;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  onScrollEnd?: () => void;
  ref?: Ref<IDeepLinkableObject>;
}

const cells = {
  YourTurn: YourTurnCell,
  TheirTurn: TheirTurnCell,
  Results: ResultsCell,
  CompletedGames: CompletedCell,
};

const AnimatedSectionList = Animated.createAnimatedComponent(SectionList) as unknown as typeof SectionList;

/** Leads to a section where a link, or the store, asks for it. */
function useScrollTargets(list: RefObject<List | null>, { source, has = () => true, ref }: GameListProps): void {
  const gameListStore = DependencyContainer.get(ScreenStoreTypes.GameList);
  const [scrollToSectionType] = useState((): ScrollTo => (type, viewPosition = 0) => {
    requestAnimationFrame(() => {
      const sectionIndex = drawSections(source.sections).findIndex(section => section.type === type);
      // The first row is 0: its header stands before it.
      if (sectionIndex >= 0) list.current?.scrollToLocation({ sectionIndex, itemIndex: -1, viewPosition });
    });
  });
  useImperativeHandle(ref, () => linkTarget(source, scrollToSectionType));
  useMountEffect(() =>
    follow(
      'GameList scrollTarget scroll',
      () => gameListStore.scrollTarget,
      target => {
        if (!target || !has(target)) return;
        scrollToSectionType(target, 0.5);
        gameListStore.setScrollTarget(undefined);
      },
    ),
  );
}

/** The player's games and what the features have to say between them. */
export const GameList = observer(function GameList(props: GameListProps) {
  const { source, visible, enablePullToRefresh = true, isBelowCard = true, onScroll, onScrollEnd } = props;
  const { ListFooterComponent = <BottomSpacing /> } = props;
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  const { fontScale } = useWindowDimensions();
  const list = useRef<List>(null);
  const { isRefreshing, refresh } = usePullToRefresh();
  const visibility = useVisibleSections(visible);
  const sections = drawSections(source.sections);
  const cardHeight = useCoveredHeight();
  const coveredHeight = isBelowCard ? cardHeight : 0;
  useScrollTargets(list, props);

  return (
    <AnimatedSectionList<Row, DrawnSection>
      // Rows have another height in another size of type.
      key={fontScale}
      ref={list}
      sections={sections as DrawnSection[]}
      renderItem={renderItem}
      renderSectionHeader={renderSectionHeader}
      keyExtractor={keyOf}
      getItemLayout={layoutOf as never}
      stickySectionHeadersEnabled={false}
      removeClippedSubviews={false}
      initialNumToRender={6}
      maxToRenderPerBatch={3}
      updateCellsBatchingPeriod={16}
      windowSize={7}
      refreshControl={
        enablePullToRefresh ? (
          <RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={PrimaryColors.denim} />
        ) : undefined
      }
      ListFooterComponent={ListFooterComponent}
      scrollEventThrottle={1}
      onScroll={onScroll}
      onEndReachedThreshold={0.1}
      onEndReached={onScrollEnd}
      onScrollToIndexFailed={() =>
        loggingService.error(
          'GameList',
          'Failed to scroll to index. Most likely when executing a deep-link to a section',
        )
      }
      {...visibility}
      contentContainerStyle={{ paddingTop: coveredHeight }}
      style={styles.list}
    />
  );
});

const keyOf = (row: Row): string => String(row.id);

function renderItem({ item, index, section }: { item: Row; index: number; section: DrawnSection }) {
  const { type, data } = section;
  const Feature = registeredSection(type)?.Cell;
  if (!isGameSection(type)) return Feature ? <Feature row={item} index={index} /> : null;
  const Cell = cells[type];
  return <GameRow Cell={Cell} type={type} game={item as GameModel} isLastGame={index === data.length - 1} />;
}

interface GameRowProps {
  Cell: (typeof cells)[keyof typeof cells];
  type: GameListSectionType;
  game: GameModel;
  isLastGame: boolean;
}

/** The card goes on where a feature's cell stands below its games. */
const GameRow = observer(function GameRow({ Cell, type, game, isLastGame }: GameRowProps) {
  const isLast = isLastGame && !hasFeatureBelow(type);
  return (
    <ErrorBoundary
      name={`GameList-${type}`}
      instead={() => <BareRow type={type} game={game} height={heightOfRow(type, game)} isLast={isLast} />}
    >
      <Cell game={game} isLast={isLast} />
    </ErrorBoundary>
  );
});

interface BareRowProps {
  type: GameListSectionType;
  game: GameModel;
  height: number;
  isLast: boolean;
}

/** For a game whose row could not be drawn: the player can make their move all the same. */
const BareRow = ({ type, game, height, isLast }: BareRowProps) => (
  <CardRow height={height} isLast={isLast} isToActOn={type === 'YourTurn'}>
    {type === 'YourTurn' && (
      <StandardPrimaryButton buttonSize="medium" onPress={() => openGame(game)} style={styles.play}>
        {loc('gamelist_stage_play')}
      </StandardPrimaryButton>
    )}
  </CardRow>
);

const hasFeatureBelow = (type: GameListSectionType): boolean =>
  featureSections.all().some(section => section.below === type && section.isShown());

function renderSectionHeader({ section: { type, data, folded, headerHeight } }: { section: DrawnSection }) {
  if (folded) return <FoldedResults games={folded} height={headerHeight} />;
  if (type === 'EmptyFiller') return <EmptyFiller />;
  if (isGameSection(type)) {
    const Header = sectionHeaders[type];
    const air = headerHeight - GameListConstants.GameSectionHeaderHeight;
    return <Header game={data[0] as GameModel | undefined} count={data.length} air={air} />;
  }
  const { Header, rows } = registeredSection(type) ?? {};
  if (!rows) return <OnlyCell type={type} height={headerHeight} />;
  return Header ? <Header /> : null;
}

interface OnlyCellProps {
  type: GameListSectionType;
  height: number;
}

/** The one cell of a feature's section, or its place while the feature is still to come. */
const OnlyCell = observer(function OnlyCell({ type, height }: OnlyCellProps) {
  const section = registeredSection(type);
  const view = useRef<HostInstance>(null);
  useEventListener(section?.viewRequest, ({ refCallback }: ViewRequest) => refCallback(view.current));
  return (
    <View ref={view} collapsable={false} style={{ minHeight: height }}>
      {section?.isShown() ? <section.Cell index={0} /> : <HeldPlace style={styles.place} />}
    </View>
  );
});

/** The last rows can be scrolled clear of the floating button. */
const BottomSpacing = observer(() => <View style={{ height: hasFloatingButton() ? 160 : 60 }} />);

const styles = StyleSheet.create({
  list: { flex: 1 },
  play: { marginLeft: 'auto', marginRight: 'auto' },
  place: { flex: 1, marginTop: GameListConstants.FeatureCarouselGap },
});
