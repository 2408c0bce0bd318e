/*
 * Draws a list inside a single cell: one entry for each named experiment, with its variant in the
 * header and its variables as cells below. The models are thrown away and built again on each
 * drawing, so nothing should be stored on them.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuCell } from '../menu/DebugMenuCell';
import { DebugMenuItem } from '../menu/DebugMenuItem';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';
import { DebugMenuList, type RenderDebugMenuHeader } from '../menu/DebugMenuList';
import { debugMenuStyles } from '../menu/debugMenuStyles';

/** The player's experiments: the group, and what this means for the app. */
export class DebugMenuSectionOptimizations {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Optimizations');
    // Collected while it is drawn, so that new groups show as they come.
    section.addCell(() => <DebugMenuList data={optimizationsOf(stores)} renderItem={this.renderSectionHeader} />);
    return section;
  }

  /**
   * A static property keeps the same function from one drawing to the next, so the list does not
   * get a new renderItem each time.
   */
  static readonly renderSectionHeader: RenderDebugMenuHeader = ({ title, metaData }, onPress) => (
    <DebugMenuItem
      title={title}
      depth={1}
      onPress={onPress}
      renderRightContent={() => (
        <View style={styles.variant}>
          <Text numberOfLines={1} style={debugMenuStyles.subSectionHeaderSmallText}>
            {metaData.get('variant') as string | undefined}
          </Text>
        </View>
      )}
    />
  );
}

function optimizationsOf({ optimizationStore }: DebugMenuStores): DebugMenuItemModel[] {
  const experiments: DebugMenuItemModel[] = [];
  for (const [name, optimization] of optimizationStore.optimizationsMap) {
    // Without a name there would be nothing to show as a title or to sort by.
    if (!name) continue;
    const experiment = new DebugMenuItemModel(name);
    // The header reads the variant back under this same key, so the two have to change together.
    experiment.metaData.set('variant', optimization.variant);
    for (const [title, value] of optimization.getAllVariables()) {
      experiment.addCell(() => <DebugMenuCell title={title} body={JSON.stringify(value, null, 2)} />);
    }
    experiments.push(experiment);
  }
  // Compares by character code, so capitals come before small letters: "Zoo" stands before
  // "apple". Sorting in place is fine, since the array was made in this call.
  return experiments.sort((a, b) => (a.title < b.title ? -1 : 1));
}

const styles = StyleSheet.create({
  variant: { width: 200, height: '100%', alignItems: 'flex-end', justifyContent: 'center' },
});
