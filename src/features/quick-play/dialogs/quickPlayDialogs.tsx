import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { TimeUtils } from '@/core/time/TimeUtils';
import { EnergyType, LargeTicket } from '@/features/energy';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { QuickPlayGameModel } from '../models/QuickPlayGame';
import { playableGames } from '../slots';
import '../texts/quickPlayTexts';
import { QuickPlayEventsRuleDialog } from './QuickPlayEventsRuleDialog';

const dialogUIStore = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

/** What quick play is, before the first visit to its lobby. */
const QuickPlayEventsIntroFTUEOverlay = observer(function QuickPlayEventsIntroFTUEOverlay() {
  const store = DependencyContainer.get(DomainStoreTypes.QuickPlayEvents);
  const { onSeenFTUEOverlay } = DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents);
  useMountEffect(onSeenFTUEOverlay);
  const games = store.minigameOrder.filter(type => store.isGameTypeEnabled(type));
  return (
    <StandardOverlay
      title={loc('lrm3_quick_play_event_lobby_title')}
      subtext={loc('quick_play_intro_subtext')}
      middleContent={
        <View style={styles.games}>
          {[...playableGames.all()].map(
            ([type, { logo, title }]) =>
              games.includes(type) && (
                <View key={type} style={styles.game}>
                  <Image source={logo} resizeMode="contain" style={games.length > 1 ? styles.logo : styles.onlyLogo} />
                  <FittingText numberOfLines={2} style={styles.name}>
                    {title()}
                  </FittingText>
                </View>
              ),
          )}
        </View>
      }
      message={loc('quick_play_intro_message')}
      buttonText={loc('quick_play_intro_button')}
    />
  );
});

/** What tickets are for, and that they grow back. */
const QuickPlayEventsTicketTimerFTUEOverlay = observer(function QuickPlayEventsTicketTimerFTUEOverlay() {
  const energyStore = DependencyContainer.get(DomainStoreTypes.Energy);
  const { onSeenTicketTimerFTUEOverlay } = DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents);
  useMountEffect(onSeenTicketTimerFTUEOverlay);
  const { regenerationRate } = energyStore.getOrAddModel(EnergyType.QuickPlayEvent);
  return (
    <StandardDialog
      topOverflowContent={
        <LargeTicket energyType={EnergyType.QuickPlayEvent} count={energyStore.energy(EnergyType.QuickPlayEvent)} />
      }
      title={loc('quick_play_tickets_title')}
      message={sprintf(loc('quick_play_tickets_message'), TimeUtils.getLocalizedLongTimeIntervalText(regenerationRate))}
      buttonText={loc('lrm3_quick_play_events_rules_dismiss_button')}
    />
  );
});

// Each settles when the player has closed it, or something else has.

export const showIntroduction = (): Promise<void> =>
  dialogUIStore().show(() => <QuickPlayEventsIntroFTUEOverlay />).whenDismissed;

export const showTicketTimer = (): Promise<void> =>
  dialogUIStore().show(() => <QuickPlayEventsTicketTimerFTUEOverlay />).whenDismissed;

/** Answers whether the player wants to play. */
export async function showRules(game: QuickPlayGameModel, startGameCTA: boolean): Promise<boolean> {
  const dialog = dialogUIStore().show<boolean>(() => (
    <QuickPlayEventsRuleDialog quickPlayGameModel={game} startGameCTA={startGameCTA} />
  ));
  await dialog.whenDismissed;
  return dialog.result === true;
}

export const tellThatItIsOver = (): void =>
  void dialogUIStore().show(() => (
    <StandardDialog
      topOverflowContent={<Image source={Images.event_quick} resizeMode="contain" style={styles.logo} />}
      title={loc('quick_play_over_title')}
      message={loc('quick_play_over_message')}
      buttonText={loc('lrm3_quick_play_events_rules_dismiss_button')}
    />
  ));

export const tellThatResultsWait = (): void =>
  DependencyContainer.get(ScreenStoreTypes.InlineNotification).showInlineNotification({
    kind: 'answer',
    uniqueIdentifier: 'QuickPlayLastWeek',
    renderContent: () => <DefaultInlineNotification message={loc('quick_play_last_week_waits')} />,
    showClose: true,
  });

const styles = StyleSheet.create({
  games: { flexDirection: 'row', justifyContent: 'center', gap: 20 },
  game: { alignItems: 'center', maxWidth: 230 },
  logo: { width: 136, height: 120 },
  onlyLogo: { width: 227, height: 200 },
  name: {
    marginTop: 12,
    fontFamily: FontNames.museo700,
    fontSize: 22,
    textAlign: 'center',
    color: NeutralColors.white,
  },
});
