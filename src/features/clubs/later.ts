/** What clubs are drawn with: for screens, which load when they are first shown. */
export { ClubHead } from './controls/ClubHead';
export { ClubListScreen } from './controls/ClubListScreen';
export { GuildsIcon } from './controls/GuildsIcon';
export { nameOf } from './controls/guildTexts';
export { GuildsTrophyCount } from './controls/GuildsTrophyCount';
export { ClubAccentColors, ClubSurfaceColors } from './featureColours';
