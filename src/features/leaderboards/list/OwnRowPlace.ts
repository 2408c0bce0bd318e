import { action, observable } from 'mobx';
import { createContext } from 'react';

interface View {
  readonly offset: number;
  readonly height: number;
  /** Where the row lies in the list; nothing for players without one. */
  readonly row: { readonly offset: number; readonly length: number } | undefined;
}

/** Tells where one's own row has gone: only what is pinned in its place looks, so that scrolling draws no row anew. */
export class OwnRowPlace {
  /** Nothing while the row is in sight. */
  @observable accessor side: 'above' | 'below' | undefined;
  private view: View = { offset: 0, height: 0, row: undefined };

  @action update(change: Partial<View>): void {
    this.view = { ...this.view, ...change };
    const { height, offset, row } = this.view;
    if (!row || height === 0) this.side = undefined;
    else if (row.offset < offset) this.side = 'above';
    else this.side = row.offset + row.length > offset + height ? 'below' : undefined;
  }
}

/** For rows that have something to say only where the player sees them. */
export const OwnRowContext = createContext<OwnRowPlace | undefined>(undefined);
