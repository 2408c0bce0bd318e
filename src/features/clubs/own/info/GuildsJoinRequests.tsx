import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FlatList, Image, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { showPlayerCards } from '@/features/discover';
import { SourceType, type UserModel } from '@/features/players';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { PageError } from '@/ui/errors/PageError';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { smoothList } from '@/ui/layout/smoothList';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { DividerColors, FontNames, Fonts, MainColors, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import { ClubSurfaceColors } from '../../featureColours';
import { AnswerButtons } from '../../members/AnswerButtons';
import '../texts/ownTexts';

/** Who asks to join the player's club. */
export const GuildsJoinRequests = observer(function GuildsJoinRequests(
  props: Pick<ScrollViewProps, 'onScroll' | 'scrollEventThrottle'>,
) {
  const { guildRequests } = DependencyContainer.get(DomainStoreTypes.Guilds);
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const guildsUIStore = DependencyContainer.get(ScreenStoreTypes.Guilds);
  const [isAsking, setAsking] = useState(true);
  const ask = async () => {
    setAsking(true);
    await guildRequests.refresh();
    setAsking(false);
  };
  useMountEffect(() => {
    void ask();
    return () => guildsUIStore.updateLastSeenJoinRequestTimestamp();
  });
  if (!guildRequests.areKnown)
    return (
      <ScreenWithLoadingSpinner name="GuildsJoinRequests" isLoading={isAsking} includeOfflineGamelist>
        <PageError onRetry={() => void ask()} />
      </ScreenWithLoadingSpinner>
    );
  const users = guildRequests.currentGuildRequestPlayerIds.flatMap(
    ({ playerId }) => userStore.getUserByPlid(Number(playerId)) ?? [],
  );
  return (
    <FlatList
      {...smoothList}
      {...props}
      data={users}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item, index }) => (
        <GuildsJoinRequestCell user={item} displayIndex={index + 1} isLast={index === users.length - 1} />
      )}
      bounces={false}
      ListEmptyComponent={<GuildsNoJoinRequestsCell />}
      contentContainerStyle={styles.content}
    />
  );
});

interface RequestProps {
  readonly user: UserModel;
  /** From 1. */
  readonly displayIndex: number;
  readonly isLast: boolean;
}

const GuildsJoinRequestCell = observer(function GuildsJoinRequestCell({ user, displayIndex, isLast }: RequestProps) {
  return (
    <View style={[styles.cell, displayIndex === 1 && styles.first, isLast ? styles.last : styles.line]}>
      <BetterTouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={user.displayName}
        onPress={() => void showPlayerCards({ users: [user], overrideCellTypes: SourceType.NonDiscover })}
        style={StyleSheet.absoluteFill}
      />
      <FittingText numberOfLines={1} style={[styles.place, styles.passive]}>
        {displayIndex}
      </FittingText>
      <View style={styles.passive}>
        <Avatar user={user} size={46} includeEmblem={false} />
      </View>
      <View style={styles.texts}>
        <FittingText numberOfLines={1} minimumFontScale={0.8} style={[styles.name, styles.passive]}>
          {user.displayName}
        </FittingText>
        <AnswerButtons playerId={String(user.vantrel_account_id)} />
      </View>
    </View>
  );
});

const GuildsNoJoinRequestsCell = () => (
  <View style={styles.nobody}>
    <Image source={Images.image_clubs_no_results} style={styles.picture} />
    <FittingText role="heading" style={styles.name}>
      {loc('guilds_no_join_requests_title')}
    </FittingText>
    <FittingText adjustsFontSizeToFit={false} style={styles.text}>
      {loc('guilds_no_join_requests_description')}
    </FittingText>
  </View>
);

const styles = StyleSheet.create({
  content: { paddingTop: 12, paddingBottom: 28, paddingHorizontal: spacing.listSide },
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 12,
    paddingRight: 14,
    backgroundColor: MainColors.cardBackground,
  },
  first: { borderTopLeftRadius: radii.card, borderTopRightRadius: radii.card },
  last: {
    borderBottomLeftRadius: radii.card,
    borderBottomRightRadius: radii.card,
    boxShadow: `0 2px 0 ${ClubSurfaceColors.cardBack}`,
  },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: DividerColors.grey },
  place: {
    width: 38,
    fontFamily: FontNames.museo700,
    fontSize: 17,
    color: NeutralColors.slate,
    textAlign: 'center',
  },
  /** Presses reach the ground. */
  passive: { pointerEvents: 'none' },
  texts: { flex: 1, gap: 8, pointerEvents: 'box-none' },
  name: { fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 23, color: NeutralColors.quillInk },
  nobody: {
    alignItems: 'center',
    gap: 8,
    padding: 20,
    borderRadius: radii.card,
    backgroundColor: MainColors.cardBackground,
    boxShadow: `0 2px 0 ${ClubSurfaceColors.cardBack}`,
  },
  picture: { width: 75, height: 75 },
  text: { ...Fonts.body, color: NeutralColors.slate, textAlign: 'center' },
});
