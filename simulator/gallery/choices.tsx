/*
 * Gathers the controls with which a player picks something: check boxes, segmented buttons,
 * selectors and a grid. The check boxes and segmented buttons are controlled, so small components
 * around them hold the state and pass it back in. The selectors and the grid get only options and
 * a component or function that draws each one; no selection is kept for them here.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { BadgedSegmentedButton } from '@/ui/controls/BadgedSegmentedButton';
import { CheckBox } from '@/ui/controls/CheckBox';
import { MultiToggleCapsuleButtonCell } from '@/ui/controls/MultiToggleCapsuleButtonCell';
import { MultiToggleGridSelector } from '@/ui/controls/MultiToggleGridSelector';
import { MultiToggleOptionButton } from '@/ui/controls/MultiToggleOptionButton';
import { MultiToggleOptionImageButton } from '@/ui/controls/MultiToggleOptionImageButton';
import { MultiToggleSelector } from '@/ui/controls/MultiToggleSelector';
import { SegmentedButton } from '@/ui/controls/SegmentedButton';
import { Fonts, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import { State, States } from './frame/States';

/**
 * The const assertion keeps the names as literals, so that icon_games_on and its like are checked
 * as keys of Images. A new name therefore needs both an _on and an _off picture.
 */
const tabs = (['games', 'events', 'standings', 'guilds', 'friends', 'store'] as const).map(name => ({
  title: name,
  selectedImage: Images[`icon_${name}_on`],
  unselectedImage: Images[`icon_${name}_off`],
}));

function Boxes() {
  // One value drives both boxes, the second showing its opposite, so exactly one is ticked.
  // Ticking the second reports true, which stores false and clears the first. The captions on and
  // off hold only for the start.
  const [isTicked, setTicked] = useState(true);
  return (
    <>
      <State name="on">
        <CheckBox value={isTicked} onValueChange={setTicked} />
      </State>
      <State name="off">
        <CheckBox value={!isTicked} onValueChange={value => setTicked(!value)} />
      </State>
    </>
  );
}

function Segments() {
  const [index, setIndex] = useState(0);
  // Both buttons share this index, so pressing one moves the other too. Each therefore needs the
  // same number of titles, here two. The badge counts go by position: 0 for Chat, 3 for
  // Dictionary.
  const common = { selectedIndex: index, onSelectedIndexChange: setIndex, containerStyle: styles.wide };
  return (
    <>
      <SegmentedButton {...common} titles={['List', 'Map']} />
      <BadgedSegmentedButton {...common} titles={['Chat', 'Dictionary']} badgeCounts={[0, 3]} badgeKey="Social" />
    </>
  );
}

/**
 * Being chosen changes colours only, not sizes, so a cell keeps its room of 56 plus a margin of 4
 * on each side.
 */
const Letter = ({ letter, isSelected }: { letter: string; isSelected: boolean }) => (
  <View style={[styles.cell, isSelected && styles.chosen]}>
    <Text style={[styles.letter, isSelected && styles.chosenLetter]}>{letter}</Text>
  </View>
);

export default function Choices() {
  return (
    <>
      <States title="Check box">
        <Boxes />
      </States>
      <States title="Segmented button">
        <Segments />
      </States>
      <States title="Selector">
        <MultiToggleSelector
          options={[{ title: 'Friends' }, { title: 'World' }]}
          RenderButton={MultiToggleCapsuleButtonCell}
          style={styles.capsules}
        />
        <MultiToggleSelector
          options={[
            { title: 'Freunde' },
            { title: 'Erfolge', badgeCount: 2 },
            { title: 'Spiele' },
            { title: 'Wörter' },
          ]}
          RenderButton={MultiToggleOptionButton}
          style={styles.wide}
        />
        <MultiToggleSelector
          shouldScroll
          options={tabs}
          RenderButton={MultiToggleOptionImageButton}
          contentStyle={styles.tab}
          style={styles.wide}
        />
      </States>
      <States title="Grid selector">
        <MultiToggleGridSelector
          onItemSelected={() => {}}
          options={'QUARTZ'.split('').map(letter => ({
            key: letter,
            disabled: letter === 'Z',
            // The grid passes in whether the item is selected, so the letter needs no state. The
            // letters serve as keys, which works because none occurs twice in QUARTZ.
            renderItem: isSelected => <Letter letter={letter} isSelected={isSelected} />,
          }))}
        />
      </States>
    </>
  );
}

const styles = StyleSheet.create({
  wide: { width: '100%' },
  capsules: { width: '100%', alignItems: 'center', paddingHorizontal: 12 },
  tab: { width: 84 },
  cell: { margin: 4, width: 56, height: 56, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  chosen: { backgroundColor: PrimaryColors.denim },
  letter: { ...Fonts.label4, color: NeutralColors.quillInk },
  chosenLetter: { color: NeutralColors.white },
});
