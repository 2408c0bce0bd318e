import { useRef, useState, type ReactNode } from 'react';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { LocaleCode } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';
import type { UserModel } from '@/features/players';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { SkuFeature } from '@/ui/edition/SkuFeature';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FabTaxonomy } from '../../FabTaxonomy';
import { CreateGameTaxonomy } from '../../CreateGameTaxonomy';

export interface GameChoice {
  readonly gameType: GameType;
  readonly locale: LocaleCode;
}

export interface CreateGameDialogProps {
  /** For a classic game. */
  readonly locales: readonly LocaleCode[];
  /** Selected at first. */
  readonly defaultLocale?: LocaleCode | undefined;
  readonly title?: string | undefined;
  readonly subtitle?: string | undefined;
  /** Absent while the opponent is unknown. */
  readonly opponent?: UserModel | undefined;
  /** In place of a face, for an opponent that the servers do not know: the device's bot. */
  readonly opponentPicture?: ReactNode;
  readonly createType: GameCreateType;
  /** Home's floating button has led here. */
  readonly taxonomyFromFAB?: boolean | undefined;
  readonly hideGameModeSelection?: boolean | undefined;
  /** Called once, however the dialog ends: with nothing unless the player wants to play. */
  readonly callback: (choice: GameChoice | null) => unknown;
}

/** Everybody speaks English in fast games: any other language might not be the opponent's. */
const kFastPlayEnabledLocales: readonly LocaleCode[] = [LocaleCode.EN];

/** Players' records hold their languages in any order. */
const inUsualOrder = (locales: readonly LocaleCode[]): readonly LocaleCode[] => {
  const placeOf = (locale: LocaleCode) => LocUtils.supportedLocales.indexOf(locale);
  return locales.toSorted((one, other) => placeOf(one) - placeOf(other));
};

const createGameExperiment = () =>
  DependencyContainer.get(DomainStoreTypes.Optimization).getOptimization(ColdLaunchOptimizations.CreateGameDialog);

/** Whether the player can choose a fast game. Observable. */
export function areFastGamesOffered(locales: readonly LocaleCode[]): boolean {
  const own = DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.enabledLocales ?? [];
  return (
    SkuUtils.isFeatureEnabled(SkuFeature.FastPlay) &&
    !createGameExperiment().getVariable('fast_play_remove') &&
    [own, locales].every(each => each.includes(LocaleCode.EN))
  );
}

/** Each kind of game keeps its own language. */
function useSelection({ defaultLocale, locales }: Pick<CreateGameDialogProps, 'defaultLocale' | 'locales'>) {
  const firstLocale = defaultLocale ?? locales[0] ?? LocaleCode.EN;
  const classicLocales = inUsualOrder([...new Set([...locales, firstLocale])]);
  const [selectedGameMode, setGameMode] = useState<GameType>(GameType.Classic);
  const [classicLocale, setClassicLocale] = useState(firstLocale);
  const [fastPlayLocale, setFastPlayLocale] = useState<LocaleCode>(LocaleCode.EN);
  const isFast = selectedGameMode === GameType.FastPlay;
  return {
    selectedGameMode,
    setGameMode,
    contextualSelectedLanguage: isFast ? fastPlayLocale : classicLocale,
    setLanguage: isFast ? setFastPlayLocale : setClassicLocale,
    locales: isFast ? kFastPlayEnabledLocales : classicLocales,
    hasClassicLocales: classicLocales.length > 1,
  };
}

/** Hands the player's choice on, once: at the latest when the dialog has gone. A player who is led elsewhere has chosen nothing. */
function useAnswer(callback: CreateGameDialogProps['callback']) {
  const dialogController = useDialogController();
  const chosen = useRef<GameChoice | null>(null);
  const isSettled = useRef(false);
  const settle = (choice: GameChoice | null) => {
    if (isSettled.current) return;
    isSettled.current = true;
    callback(choice);
  };
  useMountEffect(() => void dialogController?.whenDismissed.then(() => settle(chosen.current)));
  const choose = (choice: GameChoice) => {
    chosen.current = choice;
  };
  return { choose, settle };
}

/** What is chosen in the dialog before a game, and what its buttons do. */
export function useGameChoice({
  opponent,
  createType,
  taxonomyFromFAB = false,
  hideGameModeSelection = false,
  callback,
  ...props
}: CreateGameDialogProps) {
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const presenceStore = DependencyContainer.get(DomainStoreTypes.Presence);
  const { hasClassicLocales, ...selection } = useSelection(props);
  const { contextualSelectedLanguage, selectedGameMode } = selection;
  const { choose, settle } = useAnswer(callback);
  const shouldShowNewDialog = opponent !== undefined && createGameExperiment().getVariable('new_dialog');
  const isFastPlaySupported = !hideGameModeSelection && areFastGamesOffered(props.locales);

  useMountEffect(() => {
    const isOnline = opponent !== undefined && presenceStore.isOnline(opponent.id);
    CreateGameTaxonomy.trackCreateGameDialogViewed(GameCreateType[createType], opponent?.id, isOnline);
  });

  const trackPress = (hasPlayed: boolean) => {
    if (taxonomyFromFAB) FabTaxonomy.trackFabCreateGameButtonPressed(hasPlayed);
    CreateGameTaxonomy.trackCreateGameDialogButtonPress(
      GameCreateType[createType],
      hasPlayed,
      contextualSelectedLanguage,
      opponent?.id,
    );
  };

  return {
    ...selection,
    shouldShowNewDialog,
    isFastPlaySupported,
    hasFlags: shouldShowNewDialog || hasClassicLocales || opponent?.defaultLocale !== loggedInUser?.defaultLocale,
    play: async () => {
      // On tablets this dialog goes with all others, before the press has come to its end.
      const choice = { gameType: selectedGameMode, locale: contextualSelectedLanguage };
      choose(choice);
      trackPress(true);
      if (DeviceInfoService.usesTabletUI()) await navigationService.dismissAllSecondaryScreensAndDialogs();
      settle(choice);
    },
    cancel: () => {
      trackPress(false);
      settle(null);
    },
  };
}
