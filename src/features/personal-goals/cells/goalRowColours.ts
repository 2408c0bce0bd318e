import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { SeasonPassColor, SeasonPassTheme, type SeasonThemeConfig } from '@/features/season-pass';
import { solidButton } from '@/ui/buttons/solidButton';
import type { StandardButtonColours } from '@/ui/buttons/StandardGradientButton';
import { HexOpacity, isLightColour } from '@/ui/theme/colourHelpers';
import { StyleCache } from '@/ui/theme/StyleCache';
import { MainColors, NeutralColors, PrimaryColors, semantic, StandardGradientButtonColors } from '@/ui/theme/tokens';
import { GoalPaperColors, PglColors } from '../featureColours';

/** Everything that is coloured in a goal's row, so that all of it changes with the season at once. */
export interface GoalRowColours {
  /** From left to right. */
  readonly ground: readonly string[];
  /** The card's back, below its last row. */
  readonly back: string;
  /** The line above a row. */
  readonly line: string;
  /** Under a goal whose reward waits, from top to bottom. */
  readonly claimableGround: readonly string[];
  readonly claimableLine: string;
  /** The same under what is done. */
  readonly foldedGround: readonly string[];
  readonly foldedText: string;
  readonly title: string;
  readonly text: string;
  /** How many points a goal pays. */
  readonly points: string;
  /** What fills a ring or a segment, and what is still empty of it. */
  readonly fill: readonly [start: string, end: string];
  readonly track: string;
  /** The button that claims. */
  readonly claim: StandardButtonColours;
  /** The outlined one that leads to where a goal counts, and what fills it while it is pressed. */
  readonly go: string;
  readonly goPressed: string;
  readonly goPressedLabel: string;
  /** Marks goals beyond those that always come. */
  readonly extra: { readonly ground: string; readonly color: string };
}

const withoutSeason: GoalRowColours = {
  ground: [PglColors.goalCellBackground],
  back: PglColors.goalCellLowerBackground,
  line: PglColors.completedOverlay,
  claimableGround: [0.24, 0.14].map(share => NeutralColors.white + HexOpacity(share)),
  claimableLine: PglColors.radialProgressTint,
  foldedGround: [PglColors.completedOverlay],
  foldedText: NeutralColors.white,
  title: NeutralColors.white,
  text: semantic.quietTextOnVelvet,
  points: semantic.rewardLight,
  fill: [PglColors.radialProgressTint, PglColors.radialProgressTint],
  track: PglColors.radialProgressColor,
  claim: solidButton(PglColors.radialProgressTint, NeutralColors.black),
  go: NeutralColors.white,
  goPressed: PglColors.buttonUnderlayGo,
  goPressedLabel: PglColors.goalCellBackground,
  extra: { ground: PglColors.cellExtraTagBackground, color: PglColors.cellExtraTagText },
};

const seasons = new StyleCache((season: SeasonThemeConfig): GoalRowColours => {
  const { pglBackgroundGradient: ground, pglBorderGradient: border, pglRadialProgressFillColor: fill } = season;
  // A dark season may have its goals on white paper.
  const isLight = ground ? isLightColour(ground.start) : season.theme === SeasonPassTheme.Light;
  const solid = season.pglSolidColor ?? (isLight ? PrimaryColors.denim : undefined);
  const paper = isLight ? [MainColors.cardBackground] : withoutSeason.ground;
  const own = ground ? [ground.start, ground.end] : paper;
  return {
    ground: own,
    back: isLight ? MainColors.cardBack : withoutSeason.back,
    foldedGround: own,
    foldedText: isLight ? NeutralColors.slate : semantic.quietTextOnVelvet,
    line: border?.start ?? (isLight ? MainColors.cellDivider : withoutSeason.line),
    claimableGround: isLight ? GoalPaperColors.claimable : withoutSeason.claimableGround,
    claimableLine: isLight ? GoalPaperColors.claimableLine : withoutSeason.claimableLine,
    title: isLight ? NeutralColors.quillInk : NeutralColors.white,
    text: isLight ? NeutralColors.slate : semantic.quietTextOnVelvet,
    points: isLight ? GoalPaperColors.points : semantic.rewardLight,
    fill: fill ? [fill, fill] : semantic.progressFill,
    track: isLight ? GoalPaperColors.track : SeasonPassColor.pglRadialProgressContainerBackgroundDarkTheme,
    claim:
      solid === undefined
        ? withoutSeason.claim
        : solid === PrimaryColors.denim
          ? StandardGradientButtonColors.Primary.denim
          : solidButton(solid, NeutralColors.white),
    // On a dark ground only white can be read whatever the season's colour is.
    go: (isLight && solid) || NeutralColors.white,
    goPressed: solid ?? withoutSeason.goPressed,
    goPressedLabel: solid ? NeutralColors.white : withoutSeason.goPressedLabel,
    extra: isLight ? GoalPaperColors.extra : withoutSeason.extra,
  };
});

/** The same record for the same theme. */
export const goalRowColours = (season: SeasonThemeConfig | undefined): GoalRowColours =>
  season ? seasons.getOrCreateStyle(season) : withoutSeason;

/** Those of the season that runs. Observable. */
export const currentGoalRowColours = (): GoalRowColours =>
  goalRowColours(DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.currentSeasonThemeConfig);
