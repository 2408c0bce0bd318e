import { SourceType } from '@/features/players';
import { AccentColors } from '@/ui/theme/tokens';
import { DiscoverColor, PartyColor } from '../featureColours';
import { MatchMakingCellTypes } from './MatchMakingCellTypes';

const { Discover, ModeOrOther, NonMatchMaking, PartyOpposingTeam, PartyYourTeam, PlayNow, Rematch, Social } =
  MatchMakingCellTypes;

interface Look {
  /** From the lower left to the upper right. */
  readonly gradient: readonly [string, string];
  /** The colour of the picture over the gradient. */
  readonly tint: string;
}

const blue = DiscoverColor.discoverBlueTintBackgroundImage;

const looks: Readonly<Record<MatchMakingCellTypes, Look>> = {
  [Discover]: {
    gradient: [DiscoverColor.discoverBlueGradientTopColor, DiscoverColor.discoverBlueGradientBottomColor],
    tint: blue,
  },
  [ModeOrOther]: {
    gradient: [DiscoverColor.gameModeOrangeGradientTopColor, DiscoverColor.gameModeOrangeGradientBottomColor],
    tint: DiscoverColor.gameModeOrangeTintBackgroundImage,
  },
  [PlayNow]: {
    gradient: [DiscoverColor.playNowGreenGradientTopColor, DiscoverColor.playNowGreenGradientBottomColor],
    tint: DiscoverColor.playNowGreenTintBackgroundImage,
  },
  [Social]: {
    gradient: [DiscoverColor.socialYellowGradientTopColor, DiscoverColor.socialYellowGradientBottomColor],
    tint: DiscoverColor.socialYellowTintBackgroundImage,
  },
  [NonMatchMaking]: {
    gradient: [AccentColors.powder, AccentColors.aubergine],
    tint: DiscoverColor.nonMatchMakingTintBackgroundImage,
  },
  [PartyYourTeam]: {
    gradient: [PartyColor.partyYourTeamGradientTopColor, PartyColor.partyYourTeamGradientBottomColor],
    tint: blue,
  },
  [PartyOpposingTeam]: {
    gradient: [PartyColor.partyOpposingTeamGradientTopColor, PartyColor.partyOpposingTeamGradientBottomColor],
    tint: blue,
  },
  [Rematch]: {
    gradient: [DiscoverColor.rematchGradientTopColor, DiscoverColor.rematchGradientBottomColor],
    tint: DiscoverColor.rematchTintBackgroundImage,
  },
};

export const lookOf = (cellType: MatchMakingCellTypes): Look => looks[cellType] ?? looks[Discover];

const cellTypes: Partial<Record<SourceType, MatchMakingCellTypes>> = {
  [SourceType.FacebookConnect]: ModeOrOther,
  [SourceType.PickMyMatch]: ModeOrOther,
  [SourceType.AcceptsChallenges]: PlayNow,
  [SourceType.PlaysBackQuickly]: PlayNow,
  [SourceType.PlayingNow]: PlayNow,
  [SourceType.ActiveFriends]: PlayNow,
  [SourceType.Rival]: Social,
  [SourceType.NewFriends]: Social,
  [SourceType.ReactFriends]: Social,
  [SourceType.Secondary]: Social,
  [SourceType.NonDiscover]: NonMatchMaking,
};

/** How a player looks who is suggested for this reason. */
export const cellTypeOf = (source: SourceType | undefined): MatchMakingCellTypes =>
  (source && cellTypes[source]) ?? Discover;
