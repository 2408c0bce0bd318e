import { GameCreateType } from '@/core/bridge/GameCreateType';
import { GameType } from '@/core/bridge/GameType';
import { isAndroid } from '@/core/build/isAndroid';
import { snakeCase } from '@/core/utils/snakeCase';

const { FastPlay, Classic } = GameType;

const members = new Map(
  Object.values(GameCreateType).flatMap(member =>
    typeof member === 'string' ? [[member, GameCreateType[member as keyof typeof GameCreateType]] as const] : [],
  ),
);
/** The native part of iOS names them in lower case, with underscores. */
const nativeNames = new Map([...members].map(([name, createType]) => [snakeCase(name), createType]));

/** As the game server knows it. */
export const getHubixCreateType = (createType?: GameCreateType, gameType: GameType = Classic): string =>
  createType === undefined
    ? GameCreateType[GameCreateType.Unknown]
    : (gameType === FastPlay ? 'Fast' : '') + GameCreateType[createType];

export const getBaseCreateType = (text: string | undefined): GameCreateType =>
  nativeNames.get((text ?? '').replace(/^fast_/i, '')) ?? GameCreateType.Unknown;

/** As the native part knows it. */
export function getBridgeCreateType(createType?: GameCreateType, gameType: GameType = Classic): string {
  if (isAndroid()) return getHubixCreateType(createType, gameType);
  const name = [...nativeNames].find(([, member]) => member === createType)?.[0];
  return name ? (gameType === FastPlay ? 'fast_' : '') + name : 'unknown';
}

export const convertNativeCreateTypeToRN = (text: string | undefined): GameCreateType =>
  isAndroid() ? memberNamed(text) : getBaseCreateType(text);

const memberNamed = (text: string | undefined): GameCreateType =>
  members.get((text ?? '').replace(/^fast/i, '')) ?? GameCreateType.Unknown;

/** Reads what stands in a game's record: the server's form, or that of a local game. */
export const createTypeOf = (text: string): GameCreateType => memberNamed(text) || getBaseCreateType(text);
