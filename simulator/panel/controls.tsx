/*
 * Holds the panel's basic controls, which keep no state: each draws the value it is given and
 * reports a press or a pick to its caller. A control moves only when the caller passes the new
 * value back.
 */
import type { ReactNode } from 'react';

export type Option<Value> = { readonly value: Value; readonly title: ReactNode; readonly hint?: string };

/**
 * The const parameter keeps the literal type: option(0, 'Always') has the value type 0, not
 * number.
 */
export const option = <const Value,>(value: Value, title: string) => ({ value, title });

type ChoiceProps<Value> = {
  readonly name: string;
  readonly value: Value;
  /**
   * The values must differ even as text, since that text is the key of each option.
   */
  readonly options: readonly Option<Value>[];
  readonly onChange: (value: Value) => void;
};

/** A few options side by side. */
export function Segments<Value extends string | number | boolean>({
  name,
  value,
  options,
  onChange,
}: ChoiceProps<Value>) {
  // Options are compared strictly, so a value that is none of them leaves all unpressed.
  return (
    <div className="row">
      <span className="row-name">{name}</span>
      <div className="segments" role="radiogroup" aria-label={name}>
        {options.map(option => (
          <button
            key={String(option.value)}
            role="radio"
            aria-checked={option.value === value}
            title={option.hint}
            onClick={() => onChange(option.value)}
          >
            {option.title}
          </button>
        ))}
      </div>
    </div>
  );
}

/** One of many. */
export function Menu<Value extends string | number>({ name, value, options, onChange }: ChoiceProps<Value>) {
  // A select knows only text. The picked index leads back to the option itself, so a number comes
  // out as a number and not as "2".
  return (
    <label className="row">
      <span className="row-name">{name}</span>
      <select
        className="field"
        value={String(value)}
        onChange={event => onChange(options[event.target.selectedIndex]!.value)}
      >
        {options.map(option => (
          <option key={String(option.value)} value={String(option.value)}>
            {option.title}
          </option>
        ))}
      </select>
    </label>
  );
}

export const Toggle = ({
  name,
  isOn,
  onChange,
}: {
  name: string;
  isOn: boolean;
  /**
   * Receives the state that is wanted, the opposite of the one drawn.
   */
  onChange: (isOn: boolean) => void;
}) => (
  <div className="row">
    <span className="row-name">{name}</span>
    <button className="toggle" role="switch" aria-label={name} aria-checked={isOn} onClick={() => onChange(!isOn)} />
  </div>
);

type PieceProps = {
  readonly onClick: () => void;
  readonly children: ReactNode;
  readonly kind?: 'blue' | 'light' | 'red';
};

/** What can be pressed has a face on a darker back. */
export const Piece = ({ onClick, children, kind = 'light' }: PieceProps) => (
  <button className={`piece ${kind}`} onClick={onClick}>
    {children}
  </button>
);

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="card" aria-label={title}>
    <h2>{title}</h2>
    {children}
  </section>
);
