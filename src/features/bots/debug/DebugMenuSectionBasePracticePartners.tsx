import type { ReactElement } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuActionsCell, DebugMenuCellHeader, type DebugMenuAction } from '@/debug/menu/DebugMenuActionsCell';
import { DebugMenuHorizontalMapCell } from '@/debug/menu/DebugMenuHorizontalMapCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { debugMenuStyles } from '@/debug/menu/debugMenuStyles';
import { GameClock, SmallGameCell } from '@/features/games-list';
import { Card } from '@/ui/controls/cards';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import '@/ui/texts/uiTexts';
import type { ScheduledForcedAutostartGame } from '../planned/ScheduledForcedAutostartGame';
import { cooldown, forcedAutostart, generalCriteria } from './criteria';

type Stores = DebugMenuStores;
type Rows = ReadonlyMap<string, unknown>;

/** Why bots begin games by themselves, or do not. */
export class DebugMenuSectionBasePracticePartners {
  static createSection(title: string, stores: Stores, actions: readonly DebugMenuAction[] = []): DebugMenuItemModel {
    const section = new DebugMenuItemModel(title);
    this.addAutostartGeneralCriteriaInfo(section, stores);
    this.addAutostartCooldownInfo(section, stores);
    this.addForcedAutostartInfo(section, stores);
    this.addGamesInfo(section, stores);
    this.addDebugActions(section, stores, actions);
    return section;
  }

  static addAutostartGeneralCriteriaInfo(section: DebugMenuItemModel, stores: Stores): void {
    addTable(section, 'General Autostart Criteria (blocked by first true below)', generalCriteria(stores));
  }

  static addAutostartCooldownInfo(section: DebugMenuItemModel, stores: Stores): void {
    addTable(section, 'General Autostart Cooldown', cooldown(stores));
  }

  static addForcedAutostartInfo(section: DebugMenuItemModel, stores: Stores): void {
    const title = 'Forced Autostart Info';
    const data = forcedAutostart(stores);
    const { scheduledForcedAutostartGames: games } = stores.basePracticePartnersForcedAutostartStore;
    const Cell = () => (
      <>
        <DebugMenuHorizontalMapCell title={title} data={data} styleItemKey={styles.label} />
        <Card style={debugMenuStyles.cellCard}>
          <DebugMenuCellHeader title={`Scheduled Forced Autostart Games (${games.length})`} />
          {games.length === 0 && <Text style={debugMenuStyles.cellBodyText}>No games are currently scheduled</Text>}
          {games.map(game => (
            <Text key={game.contentIdentifier} style={debugMenuStyles.cellBodyText}>
              {describe(game, stores)}
            </Text>
          ))}
        </Card>
      </>
    );
    add(section, title, Cell);
  }

  static addGamesInfo(section: DebugMenuItemModel, { basePracticePartnersStore }: Stores): void {
    const games = basePracticePartnersStore.games.activeGames.toSorted(
      (one, other) => one.moveExpirationTime - other.moveExpirationTime,
    );
    if (games.length === 0) return;
    const title = `Active Games (${games.length})`;
    const Cell = () => (
      <Card style={debugMenuStyles.cellCard}>
        <DebugMenuCellHeader title={title} />
        {games.map((game, index) => (
          <SmallGameCell key={index} game={game} isLast={index === games.length - 1} disableTracking>
            <Text style={debugMenuStyles.cellBodyText}>
              {`forced autostart: ${game.game_data.ignore_practice_partner_invite_limit === true}`}
            </Text>
            <View style={styles.clock}>
              <GameClock game={game} />
            </View>
          </SmallGameCell>
        ))}
      </Card>
    );
    add(section, title, Cell);
  }

  static addDebugActions(section: DebugMenuItemModel, stores: Stores, actions: readonly DebugMenuAction[]): void {
    const title = 'Debug Actions';
    const all = [...actions, { title: 'Reset Forced Autostart Info', onPress: () => reset(stores) }];
    const Cell = () => (
      <DebugMenuActionsCell title={title} Wrapper={Card} wrapperStyle={debugMenuStyles.cellCard} actions={all} />
    );
    add(section, title, Cell);
  }
}

/** They stand in the order in which they are added. */
const add = (section: DebugMenuItemModel, title: string, Cell: () => ReactElement): void =>
  section.addCell(Object.assign(Cell, { title, priority: -section.data.length }));

const addTable = (section: DebugMenuItemModel, title: string, data: Rows): void =>
  add(section, title, () => <DebugMenuHorizontalMapCell title={title} data={data} styleItemKey={styles.label} />);

function describe(game: ScheduledForcedAutostartGame, { userStore }: Stores): string {
  const { botId, scheduledSeconds, scheduledTimestamp } = game;
  const name = userStore.getUser(botId)?.displayName ?? '';
  const moment = new Date(scheduledTimestamp).toLocaleString();
  const left = Math.floor((scheduledTimestamp - TimeUtils.serverNow(kSecondInMillis)) / kSecondInMillis);
  return `Game against ${name} will be created at ${moment} using ${scheduledSeconds}s with ${left}s remaining`;
}

function reset({ basePracticePartnersForcedAutostartStore, dialogUIStore, navigationService }: Stores): void {
  basePracticePartnersForcedAutostartStore.reset();
  dialogUIStore.show(() => (
    <StandardDialog
      forceFlow
      title="Reset Complete!"
      message="You'll be navigated back to gamelist after confirming below"
      buttonText={loc('dialog_ok')}
      onPress={() => navigationService.navigateToRoot()}
    />
  ));
}

const styles = StyleSheet.create({
  label: { width: 190 },
  clock: { position: 'absolute', top: 0, right: 0 },
});
