/** The ways to play that the widget knows. */
export enum IOSWidgetCellType {
  CasualGame = 'CasualGame',
  DWP = 'DWP',
  MOTD = 'MOTD',
  NewGame = 'NewGame',
  PracticeMode = 'PracticeMode',
  PracticePartners = 'PracticePartners',
  QPE = 'QPE',
  Social = 'Social',
  SoloChallenge = 'SoloChallenge',
  WOTD = 'WOTD',
}
