/** The inbox looks it up whenever it shows it. `args` fill its gaps. */
export interface KeyedText {
  readonly locStringKey: string;
  readonly args?: readonly (KeyedText | Readonly<Record<string, string>>)[];
}
