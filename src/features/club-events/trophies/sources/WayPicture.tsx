/*
 * Draws the square sign of one trophy source in one of two ways. Sources with an entry in `plates`
 * get a white-tinted sign on a coloured piece with some depth; the rest get a picture from
 * `pictures`, shown in its own colours.
 */
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { TrophySourcesType } from '@/features/clubs';
import { Piece } from '@/ui/controls/Piece';
import { NeutralColors } from '@/ui/theme/tokens';
import { TrophyColors } from '../../featureColours';

interface Plate {
  readonly sign: ImageSourcePropType;
  readonly face: readonly string[];
  readonly back: string;
}

/**
 * A source missing here falls through to `pictures`. The spread colours supply the `face` and
 * `back` that a plate needs.
 */
const plates: Partial<Record<TrophySourcesType, Plate>> = {
  [TrophySourcesType.TrophySourceWatchToEarn]: { sign: Images.icon_play_film, ...TrophyColors.filmPlate },
  [TrophySourcesType.TrophySourceClassicGameCumulativeScore]: {
    sign: Images.icon_clubs_request_game_white,
    ...TrophyColors.scorePlate,
  },
  [TrophySourcesType.TrophySourceClassicEndOfGame]: {
    sign: Images.icon_checkmark_without_container,
    ...TrophyColors.endPlate,
  },
};

/**
 * Read only when a source has no plate, so an entry for a source that is also in `plates` would
 * never be drawn.
 */
const pictures: Partial<Record<TrophySourcesType, ImageSourcePropType>> = {
  [TrophySourcesType.TrophySourceSoloChallengeGameDefeatBot]: Images.icon_soloseries,
  [TrophySourcesType.TrophySourceSoloChallengeGameCumulativeMasteryStars]: Images.icon_star_mastery_large_on,
  [TrophySourcesType.TrophySourceSharedGoals]: Images.icon_goals,
};

/** The sign of a way to earn trophies. */
export const WayPicture = ({ source }: { readonly source: TrophySourcesType }) => {
  const plate = plates[source];
  if (!plate) return <Image source={pictures[source]} style={styles.picture} />;
  const { back, face, sign } = plate;
  return (
    <Piece face={face} back={back} depth={3} radius={12} light={0.45} style={styles.plate}>
      <Image source={sign} style={styles.sign} />
    </Piece>
  );
};

/**
 * Shared by both forms, so a sign takes the same room whichever one its source gets.
 */
const kSide = 46;
const styles = StyleSheet.create({
  picture: { width: kSide, height: kSide, resizeMode: 'contain' },
  plate: { width: kSide, height: kSide },
  sign: { width: 28, height: 28, resizeMode: 'contain', tintColor: NeutralColors.white },
});
