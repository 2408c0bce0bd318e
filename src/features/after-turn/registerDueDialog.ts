import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { isObject } from '@/core/utils/isObject';
import { GameboardNotificationDialogType, dueDialogs } from '@/features/board';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { AfterTurnCellType, AfterTurnNavigationSource } from './models/AfterTurnCellType';
import type { AfterTurnDialogMetadata } from './stores/AfterTurnDialogMetadata';

const store = () => DependencyContainer.get(ScreenStoreTypes.AfterTurn);

const memberOf = <T extends string>(members: Readonly<Record<string, T>>, value: unknown): T | undefined =>
  Object.values(members).find(member => member === value);

/** Takes what it knows of a text from outside the script. Fails when that is no JSON. */
function readMetadata(text: string | undefined): AfterTurnDialogMetadata | undefined {
  const json: unknown = text ? JSON.parse(text) : undefined;
  if (!isObject(json)) return undefined;
  const { headerText, leadingCellTypeOverrides: leading } = json;
  return {
    blockerType: memberOf(BlockerType, json.blockerType),
    headerText: typeof headerText === 'string' ? headerText : undefined,
    leadingCellTypeOverrides: Array.isArray(leading)
      ? leading.flatMap(cellType => memberOf(AfterTurnCellType, cellType) ?? [])
      : undefined,
  };
}

const show = (metaData: string | undefined) =>
  store().showDialog(AfterTurnNavigationSource.Gameboard, readMetadata(metaData));

/** The board asks after each move whether the drawer is due, and then for the drawer. */
export const registerDueDialog = (): void =>
  dueDialogs.register({
    group: PopupGroup.Owed,
    afterMove: {
      place: 6,
      isNoInterruption: true,
      async isDue() {
        const key = await store().getDialogKeyToShow();
        return key ? [{ key }] : [];
      },
    },
    show: {
      [GameboardNotificationDialogType.AfterTurnUX]: show,
      [GameboardNotificationDialogType.AfterTurnUXFirstMove]: show,
    },
  });
