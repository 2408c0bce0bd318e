/*
 * Draws the server's controls from the state that it reports: its scenario and clock, the faults
 * it should produce, and the switches of its services. Apart from the picked route, little is kept
 * here; changes go to the server, and what is drawn follows from its state. Changes that touch the
 * clock also go to both devices, and a new scenario erases them.
 */
import { useState, useSyncExternalStore } from 'react';
import type { ServerState } from '../server/control';
import type { Named } from '../server/switches';
import type { Fault } from '../server/worlds';
import { Menu, option, Piece, Section, Segments, Toggle } from './controls';
import { moveClocks, turnSwitch } from './clocks';
import { JsonField, NamedFields } from './fields';
import { otherDevice, ownDevice } from './PanelDevice';
import { control, reset, useServerState } from './server';

const kMinute = 60_000;
const kHour = 60 * kMinute;
const kEveryRoute = '*';

/** Apps that know the other world would be surprised: their player's club is gone, for instance. */
async function enter(scenario: string): Promise<void> {
  // The server changes first and is waited for. Erasing a device loads its app again, and the app
  // must then meet the new world, not the old one.
  await reset(scenario);
  await Promise.all([ownDevice, otherDevice].map(device => device.erase()));
}

export function ServerSwitches() {
  const server = useServerState();
  if (!server) return <p className="empty">The server does not answer yet.</p>;
  const scenarios = Object.entries(server.scenarios).map(([name, title]) => option(name, title));
  return (
    <>
      <Section title="World">
        <Menu name="Scenario" value={server.scenario} options={scenarios} onChange={name => void enter(name)} />
        <Clock offset={server.clockOffset} />
        <div className="buttons">
          <Piece onClick={() => moveClocks(server.clockOffset + kHour)}>+1 hour</Piece>
          <Piece onClick={() => moveClocks(server.clockOffset + 24 * kHour)}>+1 day</Piece>
          <Piece onClick={() => moveClocks(0)}>Now</Piece>
          <Piece kind="red" onClick={() => void reset(server.scenario)}>
            Begin anew
          </Piece>
        </div>
      </Section>
      <Faults server={server} />
      {server.services.map(service => (
        <Section key={service.title} title={service.title}>
          {service.switches.map(item => (
            <ServiceSwitch key={item.name} service={service.title} {...item} />
          ))}
        </Section>
      ))}
    </>
  );
}

function Clock({ offset }: { offset: number }) {
  // Renders when the minute changes, though the timer looks each second. The offset is added
  // afterwards, so moving the clock shows at once.
  const machineTime = useSyncExternalStore(watchMinutes, thisMinute);
  return (
    <div className="row">
      <span className="row-name">Clock</span>
      <output>{new Date(machineTime + offset).toLocaleString('en-GB', dateFormat)}</output>
    </div>
  );
}

/**
 * Without "as const" the fields would be plain strings, which toLocaleString does not accept as
 * options.
 */
const dateFormat = { day: 'numeric', month: 'short', hour: '2-digit', minute: '2-digit' } as const;

/**
 * Rounded down to the minute: 90,500 becomes 60,000. React needs the same snapshot from calls that
 * follow each other, and the bare time would differ from one to the next and render without end.
 */
const thisMinute = () => Date.now() - (Date.now() % kMinute);

const watchMinutes = (listener: () => void) => {
  const timer = setInterval(listener, 1000);
  return () => clearInterval(timer);
};

/**
 * The values are what failureOf gives, so a status needs an entry here for the menu to show it.
 */
const failures = [
  option('', 'Works'),
  option('503', '503 Unavailable'),
  option('500', '500 Error'),
  option('429', '429 Too many'),
  option('422', '422 Refused'),
  option('409', '409 Conflict'),
  option('408', '408 Too slow'),
  option('403', '403 Forbidden'),
  option('400', '400 Unreadable'),
  option('200', '200 with a hotel’s page'),
  option('0', 'Connection lost'),
  option('done', 'Done, answer lost'),
];
/**
 * The check of isDone comes first, because "done" also has status 0 and would otherwise read as a
 * lost connection. No status gives the empty text, "Works", while 0 stays "0".
 */
const failureOf = ({ status, isDone }: Fault) => (isDone ? 'done' : String(status ?? ''));
/**
 * The way back from failureOf. Both fields are always named, even as undefined, so that they
 * replace those of the earlier fault when spread over it: going from "done" to "503" must clear
 * isDone.
 */
const faultNamed = (failure: string): Partial<Fault> => {
  if (failure === 'done') return { status: 0, isDone: true };
  return { status: failure === '' ? undefined : Number(failure), isDone: undefined };
};
/**
 * For the server, "Always" is no number at all: 0 is only the menu's value for it and is sent as
 * undefined.
 */
const lengths = [option(0, 'Always'), option(1, 'Once'), option(2, 'Twice')];
const delays = [option(0, 'At once'), option(400, '0.4 s'), option(2000, '2 s'), option(35_000, '35 s')];

/** What goes wrong, for all requests or for one kind. */
function Faults({ server }: { server: ServerState }) {
  const [route, setRoute] = useState(kEveryRoute);
  // A route without a fault of its own starts from a bare one, which reads as "Works", at once.
  const fault: Fault = server.faults.find(known => known.route === route) ?? { route };
  // The whole fault is sent with the change on top, so picking a delay keeps the status and the
  // count.
  const change = (changes: Partial<Fault>) => void control('PUT', 'faults', { ...fault, ...changes });
  const routes = [kEveryRoute, ...server.routes].map(name =>
    option(name, name === kEveryRoute ? 'Every request' : name),
  );
  return (
    <Section title="Trouble">
      <Menu name="With" value={route} options={routes} onChange={setRoute} />
      <Menu
        name="Answer"
        value={failureOf(fault)}
        options={failures}
        onChange={failure => change(faultNamed(failure))}
      />
      <Segments name="Comes" value={fault.delay ?? 0} options={delays} onChange={delay => change({ delay })} />
      {failureOf(fault) && (
        <Segments
          name="Happens"
          value={fault.times ?? 0}
          options={lengths}
          onChange={times => change({ times: times || undefined })}
        />
      )}
      {server.faults.length > 0 && (
        <div className="buttons">
          <Piece onClick={() => void control('DELETE', 'faults')}>
            {server.faults.length === 1 ? 'Mend it' : `Mend all ${server.faults.length}`}
          </Piece>
        </div>
      )}
    </Section>
  );
}

type ServiceSwitchProps = { service: string } & ServerState['services'][number]['switches'][number];

/** What a service offers to change, drawn by its kind. */
function ServiceSwitch({ service, name, kind, value, options = [] }: ServiceSwitchProps) {
  // Goes through turnSwitch rather than straight to the server, as a switch may move the clock and
  // the devices have to follow.
  const write = (next: unknown) => void turnSwitch(service, name, next);
  switch (kind) {
    case 'toggle':
      return <Toggle name={name} isOn={Boolean(value)} onChange={write} />;
    case 'choice':
      return (
        <Menu name={name} value={String(value)} options={options.map(text => option(text, text))} onChange={write} />
      );
    case 'json':
      return <JsonField name={name} value={value} onChange={write} />;
    case 'named':
      return <NamedFields title={name} things={value as readonly Named[]} onChange={write} />;
    // An action has no value to send, so null stands in its place.
    case 'action':
      return <Piece onClick={() => write(null)}>{name}</Piece>;
  }
}
