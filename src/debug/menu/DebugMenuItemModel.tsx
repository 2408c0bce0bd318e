import type { ReactElement } from 'react';
import { DebugMenuCell, type DebugMenuCellProps } from './DebugMenuCell';

/** Draws one cell. It is called whenever the cell is drawn, so that what it reads is current. */
export interface DebugMenuCellType {
  (): ReactElement;
  /** The cell is ordered and found by it. */
  title?: string | undefined;
  /** Cells with a priority stand above all others, the highest first. */
  priority?: number | undefined;
}

/** A standard cell: without `onPress` it only shows something. */
export interface IDebugMenuCellModel extends DebugMenuCellProps {
  readonly priority?: number | undefined;
}

export const generateStandardCell = ({ priority, ...props }: IDebugMenuCellModel): DebugMenuCellType =>
  Object.assign(() => <DebugMenuCell {...props} />, { title: props.title, priority });

/** A section of the developers' menu, or an entry of a list inside one. */
export class DebugMenuItemModel {
  data!: DebugMenuCellType[];
  /** For a header that shows more than the title. */
  readonly metaData = new Map<string, unknown>();

  constructor(readonly title: string) {
    this.initDefaultValues();
  }

  initDefaultValues(): void {
    this.data = [];
  }

  addCell(cell: DebugMenuCellType): void {
    this.data.push(cell);
  }

  addCellModel(model: IDebugMenuCellModel): void {
    this.addCell(generateStandardCell(model));
  }
}
