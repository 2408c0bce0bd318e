/*
 * Lists the season's debug actions as buttons in a standard dialog. Titles serve as React keys, so
 * no two actions may share one.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { dialogActions } from './debugActions';
import type { SeasonDebugAction } from './SeasonDebugAction';

/** Opens from the menu, and from the path. */
export const SeasonPassDebugDialog = () => (
  <StandardDialog
    title="Debug"
    titleTopMargin={0}
    middleContent={
      <View style={styles.actions}>
        {dialogActions.map(action => (
          <Action key={action.title} {...action} />
        ))}
      </View>
    }
  />
);

/**
 * `isOn` is read inside the observer, so a switch redraws its own button when it changes: "Title:
 * off" becomes "Title: on". Actions without `isOn` show the bare title.
 */
const Action = observer(({ isOn, run, title }: SeasonDebugAction) => (
  <CapsuleButton title={isOn ? `${title}: ${isOn() ? 'on' : 'off'}` : title} onPress={run} style={styles.action} />
));

const styles = StyleSheet.create({
  actions: { gap: 8, padding: 16 },
  action: { position: 'relative' },
});
