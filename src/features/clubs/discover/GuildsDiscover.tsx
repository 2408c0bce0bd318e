import { observer } from 'mobx-react-lite';
import { type RefObject, useEffect, useRef, useState } from 'react';
import {
  type FlatListInstance,
  FlatList,
  Keyboard,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  StyleSheet,
  View,
} from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { smoothList } from '@/ui/layout/smoothList';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { ClubNeutralColors, DividerColors, Fonts, MainColors, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import { ClubHead } from '../controls/ClubHead';
import { ClubSurfaceColors } from '../featureColours';
import type { GuildModel } from '../models/GuildModel';
import {
  GuildDiscoverJoinCell,
  GuildOneClickJoinDiscoverCell,
  GuildsDiscoverShowMoreRecommendations,
  GuildsSearchNoResults,
} from './discoverParts';
import { GuildsRecommendedGuildCell } from './GuildsRecommendedGuildCell';
import { GuildsSearchBar } from './GuildsSearchBar';
import { showError, useRecommendations } from './useRecommendations';

const kTag = 'GuildsDiscover';

type Part = 'no_results' | 'one_click_join' | 'discover_join' | 'more';
type Row =
  | { readonly part: Part }
  | { readonly guild: GuildModel; readonly isFirst: boolean; readonly isLast: boolean };

const rowsOf = (guilds: readonly GuildModel[], hasEnd: boolean): readonly Row[] =>
  guilds.map((guild, index) => ({ guild, isFirst: index === 0, isLast: hasEnd && index === guilds.length - 1 }));

/** What the list holds. Observable. */
function buildRows(): readonly Row[] {
  const store = DependencyContainer.get(ScreenStoreTypes.Guilds);
  const { filteredSearchResults: found, firstOpenRecommendation: first, shouldShowDiscoverJoin } = store;
  if (found && found.length > 0) return rowsOf(found, true);
  const offered = shouldShowDiscoverJoin && !found ? first : undefined;
  const others = store.filteredRecommendationsForDiscover.filter(guild => guild !== offered);
  const part: Part | undefined = found
    ? 'no_results'
    : shouldShowDiscoverJoin
      ? first
        ? 'one_click_join'
        : 'discover_join'
      : undefined;
  return [
    ...(part ? [{ part }] : []),
    ...rowsOf(others, false),
    ...(others.length > 0 ? [{ part: 'more' as const }] : []),
  ];
}

interface DiscoverProps {
  readonly onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  readonly scrollEventThrottle?: number;
}

/** Clubs to join: some that would suit the player, and all others behind a search. */
export const GuildsDiscover = observer(function GuildsDiscover({ onScroll, scrollEventThrottle }: DiscoverProps) {
  const guildsUIStore = DependencyContainer.get(ScreenStoreTypes.Guilds);
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const { state, tryAgain } = useRecommendations();
  const [hasBlocker, setBlocker] = useBlocker();
  const searchBar = useRef<{ readonly askAgain: () => void }>(null);
  const list = useRef<FlatListInstance>(null);
  useMountEffect(() => guildsUIStore.clearSearchResults);

  const search = (text: string | undefined) => {
    setBlocker(false);
    void showResults(text, list);
  };
  const leaveSearch = () => {
    setBlocker(false);
    guildsUIStore.clearSearchResults();
  };
  const unblock = () => {
    Keyboard.dismiss();
    setBlocker(false);
  };
  const rows = buildRows();
  return (
    <View style={styles.screen}>
      <ClubHead isContinued style={styles.search}>
        <GuildsSearchBar ref={searchBar} onFocus={() => setBlocker(true)} onBackPress={leaveSearch} onSearch={search} />
      </ClubHead>
      <ScreenWithLoadingSpinner
        name={kTag}
        isLoading={isOnline && ((state === 'loading' && rows.length < 2) || guildsUIStore.isSearching)}
        style={styles.ground}
      >
        {state === 'failed' && rows.length < 2 ? (
          <NothingHasCome onTryAgain={tryAgain} />
        ) : (
          <FlatList
            {...smoothList}
            ref={list}
            data={rows}
            ListHeaderComponent={<Purpose />}
            keyExtractor={keyOf}
            renderItem={({ item }) => (
              <DiscoverRow
                row={item}
                onSearchAgain={() => searchBar.current?.askAgain()}
                onShowOthers={() => list.current?.scrollToIndex({ index: Math.min(1, rows.length - 1) })}
                onGoBack={() => list.current?.scrollToOffset({ offset: 0 })}
              />
            )}
            keyboardShouldPersistTaps="handled"
            bounces={false}
            onScroll={onScroll}
            scrollEventThrottle={scrollEventThrottle}
            onEndReached={isSearch() ? searchMore : undefined}
            contentContainerStyle={styles.content}
          />
        )}
      </ScreenWithLoadingSpinner>
      {hasBlocker && <Pressable accessibilityLabel={loc('search_clear')} onPress={unblock} style={styles.blocker} />}
    </View>
  );
});

/** What a club is good for, for players who have none. */
const Purpose = observer(() =>
  DependencyContainer.get(DomainStoreTypes.Guilds).hasCurrentGuild || isSearch() ? null : (
    <FittingText numberOfLines={2} style={styles.purpose}>
      {loc('guilds_discover_purpose')}
    </FittingText>
  ),
);

const keyOf = (row: Row): string => ('guild' in row ? row.guild.guildId : row.part);

/** The list shows what a search has found. Observable. */
const isSearch = (): boolean =>
  (DependencyContainer.get(ScreenStoreTypes.Guilds).filteredSearchResults?.length ?? 0) > 0;

/** What a new search finds shows from the top. */
async function showResults(text: string | undefined, list: RefObject<FlatListInstance | null>): Promise<void> {
  try {
    await DependencyContainer.get(ScreenStoreTypes.Guilds).searchGuilds(text);
    list.current?.scrollToOffset({ offset: 0, animated: false });
  } catch (error) {
    showError(error, 'Error searching guilds');
  }
}

function searchMore(): void {
  // The same page is asked for again when the player comes back to the end.
  DependencyContainer.get(ScreenStoreTypes.Guilds)
    .searchMoreGuilds()
    .catch(() => {});
}

/** While the player types, a press beside the field only ends that. */
function useBlocker() {
  const state = useState(false);
  const [, setBlocker] = state;
  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidHide', () => setBlocker(false));
    return () => subscription.remove();
  }, [setBlocker]);
  return state;
}

interface DiscoverRowProps {
  readonly row: Row;
  readonly onSearchAgain: () => unknown;
  /** The player would rather see the clubs below. */
  readonly onShowOthers: () => unknown;
  readonly onGoBack: () => unknown;
}

const DiscoverRow = observer(function DiscoverRow({ row, onSearchAgain, onShowOthers, onGoBack }: DiscoverRowProps) {
  const { searchText } = DependencyContainer.get(ScreenStoreTypes.Guilds);
  if ('guild' in row) return <ListedGuild {...row} />;
  if (row.part === 'one_click_join') return <GuildOneClickJoinDiscoverCell />;
  if (row.part === 'discover_join') return <GuildDiscoverJoinCell onPress={onShowOthers} />;
  if (row.part === 'no_results') return <GuildsSearchNoResults searchTerm={searchText} onPress={onSearchAgain} />;
  return (
    <View style={[styles.card, styles.last]}>
      <GuildsDiscoverShowMoreRecommendations onGoBackPress={onGoBack} />
    </View>
  );
});

const ListedGuild = observer(function ListedGuild({ guild, isFirst, isLast }: Extract<Row, { guild: GuildModel }>) {
  return (
    <View style={[styles.card, isFirst && styles.first, isLast && styles.last]}>
      {!isFirst && <GuildsCellDivider />}
      <GuildsRecommendedGuildCell guild={guild} isSearch={isSearch()} />
    </View>
  );
});

/** Between two clubs. */
export const GuildsCellDivider = () => <View style={styles.divider} />;

/** The server has not answered. */
const NothingHasCome = ({ onTryAgain }: { onTryAgain: () => unknown }) => (
  <View style={styles.failure}>
    <FittingText numberOfLines={3} style={styles.failureText}>
      {loc('guilds_no_answer')}
    </FittingText>
    <StandardPrimaryButton buttonSize="medium" onPress={onTryAgain}>
      {loc('guilds_try_again')}
    </StandardPrimaryButton>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  search: { paddingHorizontal: spacing.listSide, paddingBottom: 14 },
  ground: { backgroundColor: ClubNeutralColors.bg },
  content: { paddingBottom: 28 },
  purpose: {
    ...Fonts.label2,
    marginTop: 14,
    marginHorizontal: spacing.listSide,
    textAlign: 'center',
    color: NeutralColors.quillInk,
  },
  card: { marginHorizontal: spacing.listSide, backgroundColor: MainColors.cardBackground, overflow: 'hidden' },
  first: { marginTop: 14, borderTopLeftRadius: radii.card, borderTopRightRadius: radii.card },
  last: {
    borderBottomLeftRadius: radii.card,
    borderBottomRightRadius: radii.card,
    boxShadow: `0 2px 0 ${ClubSurfaceColors.cardBack}`,
  },
  divider: { height: StyleSheet.hairlineWidth, marginLeft: 70, backgroundColor: DividerColors.grey },
  blocker: { ...StyleSheet.absoluteFill, top: 60 },
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 18, padding: 32 },
  failureText: { ...Fonts.label1, color: NeutralColors.quillInk, textAlign: 'center' },
});
