/*
 * Shows friends in sections, mixed with sections that consist of a single card, such as an offer,
 * a carousel or the start of a new game. `SectionTop` draws what stands above the friends of a
 * section, or the whole card, and `heightOfTop` gives the height of the same thing. From these
 * heights `layoutOf` computes where everything lies, so the list can jump without measuring. The
 * two must change together. `Places` tells a pressed row where its friend stands at that moment.
 */
import { observer } from 'mobx-react-lite';
import { useContext, useState, type ReactElement } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import {
  carouselSize,
  DiscoverCarousel,
  IncentivizedFbConnectCell,
  SocialTaxonomy,
  type FriendPlace,
} from '@/features/discover';
import { SmartMatchCell } from '@/features/games';
import { GameListConstants } from '@/features/games-list';
import type { UserModel } from '@/features/players';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { smoothList } from '@/ui/layout/smoothList';
import { stackedPlaces } from '@/ui/layout/stackedPlaces';
import { radii, spacing } from '@/ui/theme/tokens';
import { FriendConstants } from '../models/FriendConstants';
import { SocialScreenContext } from '../models/SocialEntry';
import type { SocialSectionModel } from '../models/SocialSectionModel';
import { SocialSectionType } from '../models/SocialSectionType';
import { kTierCardHeight } from '../referrals/kTierCardHeight';
import ReferralsCarouselCell from '../referrals/ReferralsCarouselCell';
import { ClickableTieredReferralsCell } from '../referrals/tiers/ClickableTieredReferralsCell';
import { CreateGameCell } from './CreateGameCell';
import { FacebookConnectCell } from './FacebookConnectCell';
import { FriendCell } from './FriendCell';
import { MeasuredList } from './MeasuredList';
import { BadgedSocialSectionHeader, SocialSectionHeader } from './sectionHeaders';

/**
 * These heights are shared with the cells themselves; the sums below hold only as long as the
 * cells keep to them.
 */
const { cellHeight, facebookConnectSectionHeight, referralsSectionHeight, sectionHeight, sectionMargin } =
  FriendConstants;

/** Rows are cheap to draw: after a jump to the end of a long list a whole screen shows at once. */
const kBatch = 10;

interface FriendSectionsProps {
  /**
   * The order is the order on the screen. The keys must differ, since `Places` finds a section by
   * its key.
   */
  readonly sections: readonly SocialSectionModel[];
  /** Where the list stands, for the analytics. */
  readonly fromScreen: string;
  /**
   * Comes after the last section and is not part of the computed layout.
   */
  readonly footer?: ReactElement | undefined;
}

/** Friends by section, and what stands between them. */
export const FriendSections = observer(function FriendSections({ sections, fromScreen, footer }: FriendSectionsProps) {
  // Needed for the layout: a hidden carousel must take up no height.
  const { isCarouselShown } = DependencyContainer.get(DomainStoreTypes.Discover);
  // One object for the life of the list, made at the first drawing. A new one each time would
  // bring new functions and redraw every row.
  const [places] = useState(() => new Places(fromScreen));
  // Renewed at each drawing, so the old functions answer from the new sections.
  places.sections = sections;
  // One entry for each index that `SectionList` asks for, where headers and ends of sections count
  // as items too.
  const layout = layoutOf(sections, isCarouselShown);
  return (
    <MeasuredList>
      <SectionList<UserModel, SocialSectionModel>
        {...smoothList}
        maxToRenderPerBatch={kBatch}
        sections={sections as SocialSectionModel[]}
        keyExtractor={({ id }) => String(id)}
        getItemLayout={(_, index) => ({ ...layout[index]!, index })}
        renderSectionHeader={({ section }) => <SectionTop section={section} fromScreen={fromScreen} />}
        renderItem={({ item, index, section }) => (
          <FriendCell user={item} isLast={index === section.data.length - 1} getTaxonomy={places.in(section.key)} />
        )}
        ListFooterComponent={footer}
        stickySectionHeadersEnabled={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
      />
    </MeasuredList>
  );
});

/** Knows where each friend stands now, by functions that stay the same while friends come and go. */
class Places {
  sections: readonly SocialSectionModel[] = [];
  /**
   * One function per section key, kept even when the section goes, so a section that comes back
   * gets the same one.
   */
  private readonly finders = new Map<string, (user: UserModel) => FriendPlace>();

  constructor(private readonly fromScreen: string) {}

  /**
   * Returns the same function for the same key each time, which `FriendCell` demands of its
   * `getTaxonomy`.
   */
  in(key: string): (user: UserModel) => FriendPlace {
    // The new function holds only the key, not the section, and therefore cannot answer from
    // outdated sections.
    const find = this.finders.get(key) ?? (user => this.find(key, user));
    this.finders.set(key, find);
    return find;
  }

  private find(key: string, user: UserModel): FriendPlace {
    const section = this.sections.find(each => each.key === key);
    // The section may have gone between the drawing and the press. The screen is then all that is
    // known, and the game begins all the same.
    if (!section) return { fromScreen: this.fromScreen };
    return { fromScreen: this.fromScreen, section: section.type, sectionIndex: section.getIndexForUser(user) };
  }
}

/** What stands above a section's friends, or is all of it. */
const SectionTop = observer(({ section, fromScreen }: { section: SocialSectionModel; fromScreen: string }) => {
  const socialStore = DependencyContainer.get(ScreenStoreTypes.Social);
  const { entry } = useContext(SocialScreenContext);
  // Runs when the top is mounted, not at each redraw. Sections without friends and the one of type
  // `Friends` are not reported.
  useMountEffect(() => {
    const isInitial = section.type === SocialSectionType.Friends;
    if (section.data.length > 0 && !isInitial) SocialTaxonomy.trackSocialSectionViewed(section, entry);
  });
  switch (section.type) {
    case SocialSectionType.TieredReferrals:
      return <ClickableTieredReferralsCell style={styles.aside} />;
    case SocialSectionType.Referrals:
      return (
        <View style={styles.invitation}>
          <ReferralsCarouselCell section={section.type} index={0} layout="FeatureCarousel" />
        </View>
      );
    case SocialSectionType.IncentivizedFbConnect:
      return (
        <View style={styles.offer}>
          <IncentivizedFbConnectCell surfacingPoint={fromScreen} />
        </View>
      );
    // The margin is passed to the carousel itself instead of a `View` around it, since such a view
    // would keep its margin even when the carousel is hidden.
    case SocialSectionType.Discover:
      return <DiscoverCarousel fromScreen={fromScreen} style={styles.discover} />;
    case SocialSectionType.FacebookConnect:
      return (
        <>
          <SocialSectionHeader title={section.title} />
          <FacebookConnectCell />
        </>
      );
    // Two cells form one card: the upper has the upper corners round, the lower the lower ones.
    case SocialSectionType.NewGame:
      return (
        <View style={styles.newGame}>
          <SmartMatchCell
            createType={GameCreateType.CreateGameSmartMatchButton}
            onPressed={socialStore.handleSmartMatchPressed}
            style={styles.top}
          />
          <CreateGameCell style={styles.bottom} />
        </View>
      );
    case SocialSectionType.NewAndReact:
      return <BadgedSocialSectionHeader title={section.title} badgeCount={section.data.length} />;
    default:
      return <SocialSectionHeader title={section.title} />;
  }
});

/**
 * Used twice, as padding below the offer and in its computed height, so that both stay equal.
 */
const kBackOfOffer = 4;
/**
 * The height of both cells of the new game card together, without the margin above. It must follow
 * any change to either cell.
 */
const kNewGameHeight = 184;

/**
 * Has to mirror `SectionTop` case by case. A height that is wrong here shifts the computed place
 * of everything below it.
 */
function heightOfTop({ type }: SocialSectionModel, isCarouselShown: boolean): number {
  switch (type) {
    case SocialSectionType.TieredReferrals:
      return sectionMargin + kTierCardHeight;
    case SocialSectionType.Referrals:
      return sectionMargin + GameListConstants.FeatureCarouselHeight;
    case SocialSectionType.IncentivizedFbConnect:
      return sectionMargin + referralsSectionHeight + kBackOfOffer;
    case SocialSectionType.Discover:
      // When hidden, the margin goes too, so the next section closes up.
      return isCarouselShown ? sectionMargin + carouselSize.height : 0;
    case SocialSectionType.FacebookConnect:
      return sectionMargin + sectionHeight + facebookConnectSectionHeight;
    case SocialSectionType.NewGame:
      return sectionMargin + kNewGameHeight;
    // Any section with a plain or a badged header; both are taken to be equally high.
    default:
      return sectionMargin + sectionHeight;
  }
}

/** Where everything lies. Each section has a top, its rows and an end of no height. */
function layoutOf(sections: readonly SocialSectionModel[], isCarouselShown: boolean) {
  // The 0 stands for the end of a section, which `SectionList` counts though nothing is drawn.
  // Sections with two friends and with none give top, cell, cell, 0, top, 0, so index 4 is the
  // second top. Without the zeros it would be off by one for each section before it.
  return stackedPlaces(
    sections.flatMap(section => [heightOfTop(section, isCarouselShown), ...section.data.map(() => cellHeight), 0]),
  );
}

/**
 * The margins at the top are those that `heightOfTop` adds. Padding above the whole list would not
 * be counted by `layoutOf`, so only the bottom has some.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: 24 },
  aside: { marginTop: sectionMargin, marginHorizontal: spacing.listSide },
  invitation: { marginTop: sectionMargin },
  offer: { marginTop: sectionMargin, marginHorizontal: spacing.listSide, paddingBottom: kBackOfOffer },
  discover: { marginTop: sectionMargin },
  newGame: { marginTop: sectionMargin, marginHorizontal: spacing.listSide },
  top: { borderTopLeftRadius: radii.card, borderTopRightRadius: radii.card },
  bottom: { borderBottomLeftRadius: radii.card, borderBottomRightRadius: radii.card },
});
