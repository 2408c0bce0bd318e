/*
 * Connects the store of the button to the menu: the store picks the main button, supplies the rows
 * and hears of openings and closings. As an observer it draws again when the store's values
 * change.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { ActionButtonWithItems } from './ActionButtonWithItems';
import { FabAction } from './FabAction';
import { FabCTAButton } from './FabCTAButton';
import { MainActionButton } from './MainActionButton';

/** Home's button to begin a game. It is there before its store. */
export default observer(function Fab() {
  // Without a store the ordinary main button shows, with an empty menu. The store's methods are
  // handed over detached, so they must work without their object. toReversed copies the actions
  // and leaves the store's own order alone.
  const fabStore = DependencyContainer.find(ScreenStoreTypes.Fab);
  return (
    <ActionButtonWithItems
      MainButtonComponent={fabStore?.nuxTooltipEnabled ? FabCTAButton : MainActionButton}
      onOpen={fabStore?.countOpening}
      onChange={fabStore?.setMenuOpen}
      style={fabStore?.style}
    >
      {fabStore?.actions.toReversed().map(model => (
        <FabAction key={model.key} model={model} />
      ))}
    </ActionButtonWithItems>
  );
});
