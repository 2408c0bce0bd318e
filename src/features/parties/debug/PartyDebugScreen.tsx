/*
 * Draws a debug screen from the party domain store and acts on matches through the party UI store.
 * Both observers read the stores while rendering, so a new record, update line or polling rate
 * redraws them without local state. Buttons only call the UI store; what they cause comes back
 * through the domain store.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { Fonts, MainColors, NeutralColors } from '@/ui/theme/tokens';
import type { PartyRecord } from '../models/PartyRecord';
import { PartyUtils } from '../models/PartyUtils';
import { PartyState, PartyType } from '../models/partyWords';

/**
 * The keys serve as button titles and as React keys, so they must differ from each other.
 */
const kinds = {
  'Lightning Round': PartyType.LightningRound,
  'Flash Event Duel': PartyType.FlashEventDuel,
  'Quick Play Duel': PartyType.QuickPlayEventDuel,
};

/** Begins and ends matches, and tells how the present one goes. */
export default observer(function PartyDebugScreen() {
  // This is read inside the observer so that a replaced record redraws the screen. A completed
  // match satisfies both conditions below: its information stays visible while a new one can be
  // started.
  const { party } = DependencyContainer.get(DomainStoreTypes.Party);
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      {(!party || party.current_state === PartyState.Complete) && <StartGame />}
      {party && <PartyInfo party={party} />}
    </ScrollView>
  );
});

function StartGame() {
  const partyUIStore = DependencyContainer.get(ScreenStoreTypes.Party);
  return (
    <Block title="Start Game">
      {Object.entries(kinds).map(([title, partyType]) => (
        <Button key={title} title={title} onPress={() => void partyUIStore.joinParty(partyType)} />
      ))}
    </Block>
  );
}

/**
 * Update lines are shown newest first, on a copy that leaves the store's list as it is. Their keys
 * count from the old end: three lines get 3, 2, 1, and an appended fourth gets 4 while the others
 * keep theirs. Without a current user the score is read for id 0; if no member has that id, the
 * own side shows 0 and the first team counts as the opposing one.
 */
const PartyInfo = observer(function PartyInfo({ party }: { party: PartyRecord }) {
  const { partyUpdates, pollingRate } = DependencyContainer.get(DomainStoreTypes.Party);
  const { currentUserId } = DependencyContainer.get(DomainStoreTypes.Login);
  const partyUIStore = DependencyContainer.get(ScreenStoreTypes.Party);
  return (
    <>
      <Block title="Party Info">
        <Text style={styles.line}>{`id: ${party.id}`}</Text>
        <Text style={styles.line}>{`current_state: ${party.current_state}`}</Text>
        <Text style={styles.line}>{`score: ${PartyUtils.getScoreDebugDisplayString(party, currentUserId ?? 0)}`}</Text>
        <Text style={styles.line}>{`polling rate: ${pollingRate}ms`}</Text>
        {party.current_state !== PartyState.Complete && (
          <Button title="Leave Game" onPress={() => partyUIStore.leaveParty()} />
        )}
      </Block>
      <Block title="Updates">
        {partyUpdates.toReversed().map((line, index) => (
          <Text key={partyUpdates.length - index} style={styles.line}>
            {line}
          </Text>
        ))}
      </Block>
    </>
  );
});

const Block = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.block}>
    <Text style={styles.heading}>{title}</Text>
    {children}
  </View>
);

const Button = (props: { title: string; onPress: () => void }) => <CapsuleButton {...props} style={styles.button} />;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MainColors.screenBackground },
  content: { padding: 16, gap: 24 },
  block: { gap: 8 },
  heading: { ...Fonts.label4, color: NeutralColors.quillInk },
  line: { ...Fonts.label3, color: NeutralColors.slate },
  /** Capsules are placed by their caller. */
  button: { position: 'relative', alignSelf: 'flex-start' },
});
