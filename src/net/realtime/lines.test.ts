import { NativeModules } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { LoggingService } from '@/core/logging/LoggingService';
import { WhirraCommandiChatType, WhirraCommandiPubType } from './WhirraCommand';
import { WhirraService } from './WhirraService';

/** The one socket of a service, into which a test speaks. */
let socket: WebSocket;
const heard: unknown[] = [];
const forwarded: string[] = [];
const logged: string[] = [];
/** What goes into crash reports. */
const reported: string[] = [];

beforeEach(() => {
  for (const list of [heard, forwarded, logged, reported]) list.length = 0;
  vi.stubGlobal(
    'WebSocket',
    class {
      constructor() {
        socket = this as never;
      }
    },
  );
  Object.assign(NativeModules.RNWhirraBridge!, { processMessage: (line: string) => forwarded.push(line) });
  const loggingService = new LoggingService(undefined, false);
  vi.spyOn(loggingService, 'error').mockImplementation((tag, detail) => {
    logged.push(tag);
    reported.push(String(detail));
  });
  vi.spyOn(loggingService, 'warn').mockImplementation((_tag, detail) => void logged.push(String(detail)));

  DependencyContainer.override(ServiceTypes.Logging, loggingService);
  const service = new WhirraService();
  service.flavor = { hostname: 'wss://a.example', pingTimeInterval: 30, reconnectDelay: 2, maxReconnectAttempts: 1 };
  const object = {};
  service.registerPresenceListener({ object, onPresenceChanged: (id, isOnline) => heard.push([id, isOnline]) });
  const hear = (type: string) => ({
    object,
    type,
    onResponse: (payload: object) => heard.push({ [type]: payload }),
    afterGap: 'nothing' as const,
  });
  for (const type of Object.values(WhirraCommandiPubType)) service.registeriPubListener(hear(type));
  for (const type of Object.values(WhirraCommandiChatType)) service.registeriChatListener(hear(type));
  service.connect('token');
});

const forwardedPub = (servicename: string, msg: string, fromplid?: number | null) =>
  `iovelle from:${servicename} msg:${JSON.stringify({ appid: '2102', fromplid, msg, servicename })}`;

const typing = { msg: { type: 'user_is_typing' }, uid: 9102 };
const whirraTimeStamp = 77;

/** A line, what listeners hear of it, what the native part hears, and the beginning of what is logged. */
const lines: Record<string, { hears?: unknown[]; forwards?: string[]; logs?: string }> = {
  'pres uid:1,2 online:1': {
    hears: [
      [1, true],
      [2, true],
    ],
    forwards: ['pres 1 2103 on', 'pres 2 2103 on'],
  },
  'pres uid:1 online:0': { hears: [[1, false]], forwards: ['pres 1 2103 off'] },
  'pres uid:1': { hears: [[1, false]], forwards: ['pres 1 2103 off'] },
  'pres uid:1 uid:2 online:1': { hears: [[2, true]], forwards: ['pres 2 2103 on'] },
  // The tail key's value has swallowed the id; the others have no such field.
  'pres online:1 uid:1': {},
  'pres  uid:1 online:1': {},
  'pres word uid:1 online:1': {},
  'pres uid: online:1': {},
  pres: {},

  'ipub type:guilds msg:{"text":"a  b: c"}': {
    hears: [{ guilds: { text: 'a  b: c', whirraTimeStamp } }],
    forwards: [forwardedPub('guilds', '{"text":"a  b: c"}')],
  },
  'ipub id:a:b type:guilds msg:{"actor":9102}': {
    hears: [{ guilds: { actor: 9102, whirraTimeStamp } }],
    forwards: [forwardedPub('guilds', '{"actor":9102}', 9102)],
  },
  'ipub type:hubix|party-message msg:{}': { hears: [{ 'hubix|party-message': { whirraTimeStamp } }] },
  'ipub type:wl|a:b msg:{}': { forwards: ['type:wl|a:b msg:{}'], logs: 'unsupported ipub type wl|a:b' },
  'ipub type:novelty msg:{}': {
    forwards: [forwardedPub('novelty', '{}', null)],
    logs: 'unsupported ipub type novelty',
  },
  'ipub type:guilds msg:{"text":': {
    forwards: [forwardedPub('guilds', '{"text":', null)],
    logs: 'WhirraServiceInbound could not decode guilds',
  },
  'ipub type:guilds msg:7': {
    forwards: [forwardedPub('guilds', '7', null)],
    logs: 'WhirraServiceInbound could not decode guilds',
  },
  'ipub msg:{} type:guilds': { logs: 'WhirraServiceInbound ipub message with no type' },

  'ichat private 9102 %7B%22type%22%3A%22user_is_typing%22%7D': {
    hears: [{ user_is_typing: typing }],
    forwards: ['ichat private 9102 %7B%22type%22:%22user_is_typing%22%7D'],
  },
  'ichat private 9102 %7B%22type%22%3A%22wave%22%7D': {
    forwards: ['ichat private 9102 %7B%22type%22:%22wave%22%7D'],
    logs: 'unsupported ichat type wave',
  },
  'ichat private 9102 7': { forwards: ['ichat private 9102 7'] },
  'ichat private 9102 %5BUser%20is%20not%20online%20right%20now.%5D': {},
  'ichat private 9102 %7B': { logs: 'WhirraService parseiChatMessage' },
  'ichat private 9102 %': { logs: 'URIError' },
  'ichat private 9102 ': { logs: 'WhirraService extractIChatMessageParts msg' },
  'ichat private  %7B%7D': { logs: 'WhirraService extractIChatMessageParts uid' },
  'ichat private 9102': { logs: 'WhirraService extractIChatMessageParts space' },
  'ichat  9102 %7B%7D': { logs: 'WhirraService extractIChatMessageParts accessType' },
  ichat: { logs: 'WhirraService extractIChatMessageParts space' },

  'isys error:{"cmd":"ochat","errorCode":1103,"errorMessage":"no"}': { logs: 'WhirraService isys error 1103' },
  'isys error:{"cmd"': { logs: 'WhirraServiceInbound' },
  isys: { logs: 'WhirraServiceInbound' },
  pong: {},
  'igrp 1 2': { logs: 'unsupported command igrp with message: 1 2' },
  '': { logs: 'unsupported command  with message: ' },
};

it.each(Object.entries(lines))('%s', (data, { hears = [], forwards = [], logs }) => {
  socket.onmessage!({ data, timeStamp: whirraTimeStamp } as MessageEvent);
  expect(heard).toEqual(hears);
  expect(forwarded).toEqual(forwards);
  expect(logged).toEqual(logs === undefined ? [] : [expect.stringContaining(logs)]);
});

it.each(['ipub type:conversation msg:{"text":"Meet me', 'ichat private 9102 %22Meet%20me'])(
  'reports that it could not read %s, but not what players write',
  data => {
    socket.onmessage!({ data, timeStamp: whirraTimeStamp } as MessageEvent);
    expect(reported).toHaveLength(1);
    expect(reported[0]).not.toContain('Meet');
  },
);
