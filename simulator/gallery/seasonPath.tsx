/*
 * Draws the season path under a row of buttons that change the sample season. A button's name
 * leads to a function in the actions table, which calls the sample season's helpers.
 */
import { StyleSheet, View } from 'react-native';
import { registerEconomyControls } from '@/features/economy/controls/registerControls';
import { SeasonPassList } from '@/features/season-pass/path/SeasonPassList';
import { Openers } from './frame/Openers';
import { beginSeason, bindSeason, gainLevels, seasonThemes, setHighlight, setPoints } from './frame/sampleSeason';

// Runs once, when the module is loaded, and so before the list can render.
bindSeason();
registerEconomyControls();

/**
 * The keys serve as button names and as lookup keys. Themes come first, and a theme named like a
 * later entry would be overwritten by it.
 */
const actions: Record<string, () => unknown> = {
  ...Object.fromEntries(
    (Object.keys(seasonThemes) as (keyof typeof seasonThemes)[]).map(theme => [theme, () => beginSeason(theme, 11)]),
  ),
  'first level': () => beginSeason('dark', 0),
  'last level': () => beginSeason('dark', 99),
  'one level': () => gainLevels(1),
  'five levels': () => gainLevels(5),
  // A random value from 0 up to, but not including, 1.
  points: () => setPoints(Math.random()),
  highlight: () => setHighlight(10),
};

/** The path of a season of 100 levels. */
export default function SeasonPath() {
  return (
    <View style={styles.page}>
      <View style={styles.actions}>
        <Openers names={Object.keys(actions)} onOpen={name => actions[name]!()} />
      </View>
      <View style={styles.path}>
        <SeasonPassList />
      </View>
    </View>
  );
}
// Set on the function itself, so it can be read without rendering the page.
SeasonPath.isList = true;

const styles = StyleSheet.create({
  page: { flex: 1 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, marginBottom: 8 },
  path: { flex: 1, marginHorizontal: -12, marginBottom: -12 },
});
