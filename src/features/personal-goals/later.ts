/** What goals are drawn with: for features that have some of their own, which load when they are first shown. */
export { boardPanelColours } from './board/boardPanelColours';
export { DoneMark } from './cells/DoneMark';
export { FoldingRow } from './cells/FoldingRow';
export { flyPoints } from './cells/flyPoints';
export { currentGoalRowColours, type GoalRowColours } from './cells/goalRowColours';
export { PersonalGoalsClaimButton } from './cells/PersonalGoalsClaimButton';
export { kRingSize, kRingWidth } from './cells/PersonalGoalsRadialProgress';
export { UnlockAnimation } from './cells/UnlockAnimation';
export { PersonalGoalsNullListItem } from './list/PersonalGoalsNullListItem';
export { EnteringCheck } from './list/SectionChecks';
export { SectionHead, SectionTime } from './list/SectionHead';
export { areGoalsInView } from './notices/goalsInView';
import './cells/texts/goalCellTexts';
import './list/texts/goalListTexts';
