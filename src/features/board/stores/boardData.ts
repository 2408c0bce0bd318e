import { observable, runInAction } from 'mobx';

/** Something that the native board is told whenever it changes. */
export interface BoardData {
  /** Reads observable state and answers plain JSON: an object, a number or nothing. */
  readonly value: () => unknown;
  /** Observable: whether the board wants it now. */
  readonly isWanted: () => boolean;
}

const registered = observable.map<string, BoardData>([], { deep: false });

export const boardData = {
  /** Adds data of a feature by the key that the board knows. Called in the feature's register function. */
  register: (entries: Readonly<Record<string, BoardData>>): void => runInAction(() => void registered.merge(entries)),
  /** Observable: features come later too. */
  all: (): readonly (readonly [string, BoardData])[] => [...registered],
};

/** Reads observable state and answers plain JSON. */
type GlobalValue = () => unknown;

const global = observable.map<string, GlobalValue>([], { deep: false });

/** The same for what the board is told whatever game it shows, and also before one: a model by its class name. */
export const globalBoardData = {
  register: (models: Readonly<Record<string, GlobalValue>>): void => runInAction(() => void global.merge(models)),
  all: (): readonly (readonly [string, GlobalValue])[] => [...global],
};
