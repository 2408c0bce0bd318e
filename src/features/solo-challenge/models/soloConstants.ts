/** The most stars that a goal gives. */
export const kStarsPerGoal = 3;

/** The height of a row, in points. */
export const kSCLadderCellHeight = 130;

/** How the server names where boxes come from: those of the tiers, and those for stars. */
export const kSCProgressionRewardClaimType = 'Challenge::DefeatSoloSeriesBotGoal';
export const kSCMasteryRewardClaimType = 'SoloSeriesChallenge';
export const kSCMasterySequenceRewardClaimType = 'SoloSeriesSequenceChallenge';

/** The tickets for a film. */
export const kSoloChallengeW2EEnergyPackage = 'lrm3_solo_series_w2e_energy';

/** Lets a game go on whose last move is played. */
export const kOneMoreMovePackage = 'lrm3_solo_series_one_more_move';

/** For the analytics. */
export const kSCTaxonomySponsoredSuffix = '-sponsored';

/** The streak over a dialog's edge, and how thick its ring is, in points. */
export const kDialogProgressSize = 88;
export const kDialogProgressBarWidth = 9;

/** When a ladder introduces itself: milliseconds for so many goals, and from one padlock to the next. */
export const kSCLadderIntroScrollDuration = 4000;
export const kSCLadderIntroScrollDurationGoals = 10;
export const kSCLadderIntroLockAnimationInterval = 500;
