/*
 * Draws fields for values whose kind is known only when they arrive, and picks the control by the
 * value's type. Text is kept as a draft while it is edited and sent when the field is left;
 * switches send at once. For named things, a change carries the thing's name and just the one
 * field that was changed.
 */
import { useState } from 'react';
import type { Named } from '../server/switches';
import { Menu, Piece, Toggle } from './controls';

type FieldProps<Value> = {
  readonly name: string;
  readonly value: Value;
  readonly onChange: (value: unknown) => void;
};

/** A whole record as text. It is sent when the field is left, if it reads as JSON. */
export function JsonField({ name, value, onChange }: FieldProps<unknown>) {
  // Undefined means that nothing has been typed, and the field follows the value from outside. A
  // draft, even an empty one, hides that value until it is sent.
  const [draft, setDraft] = useState<string>();
  const [isBroken, setIsBroken] = useState(false);
  const send = () => {
    if (draft === undefined) return;
    try {
      // Text that does not parse throws before onChange is reached: nothing is sent, and the draft
      // stays to be mended.
      onChange(JSON.parse(draft));
      setDraft(undefined);
      setIsBroken(false);
    } catch {
      setIsBroken(true);
    }
  };
  return (
    <label className="row tall">
      <span className="row-name">{name}</span>
      <textarea
        className="field wide"
        aria-invalid={isBroken}
        rows={4}
        spellCheck={false}
        value={draft ?? JSON.stringify(value, null, 2)}
        onChange={event => setDraft(event.target.value)}
        onBlur={send}
      />
    </label>
  );
}

/** A word or a number. It is sent when the field is left. */
function TextField({ name, value, onChange }: FieldProps<string | number>) {
  const [draft, setDraft] = useState<string>();
  const send = () => {
    // What is sent is text even if the value was a number: 12 typed here goes out as "12".
    if (draft !== undefined) onChange(draft);
    // Enter sends as well. With the draft cleared, leaving the field afterwards sends nothing
    // more.
    setDraft(undefined);
  };
  return (
    <label className="row">
      <span className="row-name">{name}</span>
      <input
        className="field"
        spellCheck={false}
        value={draft ?? value}
        onChange={event => setDraft(event.target.value)}
        onBlur={send}
        onKeyDown={event => event.key === 'Enter' && send()}
      />
    </label>
  );
}

function Field({ name, value, onChange }: FieldProps<unknown>) {
  if (typeof value === 'boolean') return <Toggle name={name} isOn={value} onChange={onChange} />;
  // Lists and null are objects for typeof, too, and so are edited as JSON.
  if (typeof value === 'object') return <JsonField name={name} value={value} onChange={onChange} />;
  return <TextField name={name} value={value as string | number} onChange={onChange} />;
}

type NamedFieldsProps = {
  readonly title: string;
  readonly things: readonly Named[];
  /**
   * Without fields, the name alone asks for the usual state; that is what "As usual" sends.
   */
  readonly onChange: (change: { name: string; fields?: Named['fields'] }) => void;
};

/** One of many things, picked by its name. What has been changed carries a dot. */
export function NamedFields({ title, things, onChange }: NamedFieldsProps) {
  const [picked, setPicked] = useState(things[0]?.name);
  const thing = things.find(({ name }) => name === picked);
  // Covers an empty list as well as a picked name that is no longer in it.
  if (!thing) return null;
  // The name is part of each field's key, so a draft for one thing does not turn up in the next
  // one picked.
  const { name, fields, isChanged, note } = thing;
  // The dot is only in the title. The value stays the bare name, by which the thing is found
  // again.
  const options = things.map(each => ({ value: each.name, title: each.isChanged ? `${each.name} •` : each.name }));
  return (
    <>
      <Menu name={title} value={name} options={options} onChange={setPicked} />
      {Object.entries(fields).map(([field, value]) => (
        <Field
          key={`${name} ${field}`}
          name={field}
          value={value}
          onChange={next => onChange({ name, fields: { [field]: next } })}
        />
      ))}
      {note && <p className="note">{note}</p>}
      {isChanged && (
        <div className="buttons">
          <Piece onClick={() => onChange({ name })}>As usual</Piece>
        </div>
      )}
    </>
  );
}
