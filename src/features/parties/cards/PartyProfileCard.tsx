/*
 * Shows a player's profile card with their record in the current match as its body. The card and
 * the record each read the Party store by the user's id, the card for the average and the team,
 * the record for figures and medals. Both are observers, so a change to the observable data they
 * read draws them anew. A player without stats gets zeros, and the card still appears.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { DiscoverBackgroundGradient, MatchMakingCellTypes, ProfileCard } from '@/features/discover';
import type { UserModel } from '@/features/players';
import { FittingText } from '@/ui/platform/FittingText';
import { DividerColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { PartyStats } from '../models/PartyRecord';
import { PartyMedal } from '../models/partyWords';
import '../texts/partyTexts';

interface PartyProfileCardProps {
  readonly user: UserModel;
}

const kNothing: PartyStats = { points: 0, words: 0, top_score: 0 };

/** With one decimal, where there is something to share out. */
const averageOf = ({ points, words }: PartyStats): string =>
  points > 0 && words > 0 ? numberText(points / words, 1) : '0';

/** Somebody in the player's match, with what they have done in it. */
export default observer(function PartyProfileCard({ user }: PartyProfileCardProps) {
  const partyStore = DependencyContainer.get(DomainStoreTypes.Party);
  // The average in the header comes from these figures: 50 points in 4 words make 12.5, while no
  // words make “0”.
  const stats = partyStore.getPlayerStats(user.id) ?? kNothing;
  const { PartyOpposingTeam, PartyYourTeam } = MatchMakingCellTypes;
  // Whoever is not a team member gets the opponents' background, also somebody the store does not
  // know.
  const cellType = partyStore.isTeamMember(user.id) ? PartyYourTeam : PartyOpposingTeam;
  return (
    <ProfileCard
      user={user}
      backgroundImage={Images.bg_matchmaking_neutralbg}
      backgroundGradient={<DiscoverBackgroundGradient cellType={cellType} />}
      headerTextColor={NeutralColors.white}
      headerDescriptionText={sprintf(loc('party_profile_card_header_subtitle'), averageOf(stats))}
      cardBodyRenderItem={drawRecord}
    />
  );
});

/**
 * ProfileCard calls this as a plain function, so the store is read in a component of its own. MobX
 * tracks only what an observer reads while it renders itself; reads made right here would not
 * count for PartyProfileCard.
 */
const drawRecord = (user: UserModel) => <PartyPlayerRecord user={user} />;

/**
 * The number is needed twice: loc gets it as the count for the text, sprintf puts it into that
 * text.
 */
const describePoints = (points: number) => sprintf(loc('party_profile_card_points', { count: points }), points);

const PartyPlayerRecord = observer(function PartyPlayerRecord({ user }: PartyProfileCardProps) {
  const partyStore = DependencyContainer.get(DomainStoreTypes.Party);
  // Read again instead of handed down, because the body's renderer receives nothing but the user.
  const { points, words, top_score } = partyStore.getPlayerStats(user.id) ?? kNothing;
  const medals = partyStore.getMedalsForUser(user.id);
  // Picks the lit picture if the player holds the medal, the unlit one otherwise, so the places
  // for medals never stay empty.
  const medal = (name: PartyMedal, on: Picture, off: Picture) => (medals.includes(name) ? on : off);
  return (
    <View style={styles.record}>
      <Achievement
        isMain
        title={loc('party_profile_card_total_points_title')}
        medal={medal(
          PartyMedal.HighestTotalScore,
          Images.icon_medal_total_points_on,
          Images.icon_medal_total_points_off,
        )}
        value={describePoints(points)}
      />
      <View style={styles.columns}>
        <Achievement
          title={loc('party_profile_card_total_words_played_title')}
          medal={medal(PartyMedal.MostWordsPlayed, Images.icon_medal_total_words_on, Images.icon_medal_total_words_off)}
          value={String(words)}
        />
        <View style={styles.divider} />
        <Achievement
          title={loc('party_profile_card_best_word_score_title')}
          medal={medal(
            PartyMedal.TopScoringWord,
            Images.icon_medal_best_word_score_on,
            Images.icon_medal_best_word_score_off,
          )}
          value={describePoints(top_score)}
        />
      </View>
      <Text style={styles.info}>{loc('party_profile_card_medal_info')}</Text>
    </View>
  );
});

interface AchievementProps {
  readonly title: string;
  readonly medal: Picture;
  /**
   * Finished text: numbers are formatted before they come here.
   */
  readonly value: string;
  /** Larger than the others. */
  readonly isMain?: boolean;
}

/**
 * isMain changes the box, the size of the medal and that of the value; the title looks the same in
 * both forms. Title and value are each held to one line.
 */
const Achievement = ({ title, medal, value, isMain = false }: AchievementProps) => (
  <View style={isMain ? styles.main : styles.column}>
    <FittingText numberOfLines={1} style={styles.title}>
      {title}
    </FittingText>
    <Image source={medal} style={isMain ? styles.largeMedal : styles.medal} />
    <FittingText numberOfLines={1} style={[styles.value, isMain && styles.largeValue]}>
      {value}
    </FittingText>
  </View>
);

/**
 * The two columns share the width evenly through flex: 1, with the divider of one point between
 * them. The divider has no height of its own and is stretched by the row.
 */
const styles = StyleSheet.create({
  record: { paddingHorizontal: 16, paddingTop: 14, paddingBottom: 6 },
  main: { alignItems: 'center' },
  columns: {
    flexDirection: 'row',
    marginTop: 12,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: DividerColors.grey,
  },
  column: { flex: 1, alignItems: 'center', paddingHorizontal: 6 },
  divider: { width: 1, backgroundColor: DividerColors.grey },
  title: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 19, color: NeutralColors.slate },
  largeMedal: { width: 72, height: 72, marginVertical: 6 },
  medal: { width: 48, height: 48, marginVertical: 6 },
  value: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: NeutralColors.quillInk },
  largeValue: { fontSize: 24, lineHeight: 29 },
  info: {
    marginTop: 12,
    textAlign: 'center',
    fontFamily: FontNames.museo300,
    fontSize: 14,
    lineHeight: 18,
    color: NeutralColors.slate,
  },
});
