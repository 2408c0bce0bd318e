/*
 * Takes batches of app logs and network metrics, checks them and notes them as lines for the
 * console. Rules are tables that give a test for each member; misfit applies them to the records
 * and returns a message if something does not fit. A batch is accepted or refused as a whole,
 * since nothing is noted until all checks have passed.
 */
import type { PerformanceMetric } from '@/core/metrics/PerformanceMetric';
import { LogServiceLevel } from '@/core/remote-logs/LogServiceLevel';
import { LogSource } from '@/core/remote-logs/LogSource';
import { playerOf } from '../accounts';
import type { ConsoleLine } from '../consoleEntry';
import { isDigits, isFilled, isFilledList, isOneOf, isText, misfit } from '../misfit';
import { noteBatch, now, refuse, service, type Request } from '../service';

type LogRecord = Readonly<Record<string, unknown>> & { readonly level: string; readonly source: string };

const batchRules = { data: isFilledList };
const logRules = { level: isOneOf(LogServiceLevel), source: isOneOf(LogSource) };
/** For logs that are sampled by player. */
const sampledRules = { appLoadId: isFilled, appVersion: isFilled, model: isFilled };
const metricRules = {
  appVersion: isFilled,
  connType: isText,
  deviceModel: isFilled,
  metric: (member: unknown) => member === 'network_perf',
  reqHost: isFilled,
  reqMethod: (member: unknown) => member === 'get',
  reqProtocol: (member: unknown) => member === 'https',
  reqSendTime: isDigits,
  reqUri: isFilled,
  // The length may be left out, but if it is there it has to consist of digits.
  resContLength: (member: unknown) => member === undefined || isDigits(member),
  resStatus: Number.isInteger,
};

/** Written as it happens, with or without a player. */
const unsampled: readonly string[] = [LogSource.Service5xxErrors, LogSource.WordRivals];
const isSampled = ({ source }: LogRecord) => !unsampled.includes(source);

/**
 * Searches the batch as JSON text, so the token is found at any depth and inside longer strings.
 * Without a header there is nothing to look for; includes would then search for the word
 * 'undefined'.
 */
const holdsToken = ({ body, headers: { authorization } }: Request) =>
  Boolean(authorization) && JSON.stringify(body).includes(authorization!);

const logLine = ({ level, source, ...fields }: LogRecord): ConsoleLine => {
  // The members set aside here are only kept out of the title; details still holds them.
  const { appLoadId: _id, appVersion: _version, model: _model, message, ...rest } = fields;
  // A log without a message is titled by its remaining fields, for example {"code":5}, or by
  // nothing if there are none.
  const said = message ?? (Object.keys(rest).length > 0 ? JSON.stringify(rest) : '');
  return { time: now(), kind: level, title: `${source} · ${String(said)}`, details: fields };
};

const metricLine = (metric: PerformanceMetric): ConsoleLine => ({
  time: now(),
  kind: 'request',
  title: `GET ${metric.reqUri}`,
  status: metric.resStatus,
  duration: Number(metric.reqSendTime),
  details: metric,
});

export default service({
  title: 'Remote logs',
  routes: {
    'POST log/v1/app/:appId/levels': request => {
      const { body } = request;
      // The second check spreads body.data, which works only for a list, so it runs only when the
      // first one found no fault.
      const message = misfit(batchRules, body) ?? misfit(logRules, ...body.data);
      if (message) return refuse(400, { message });
      if (holdsToken(request)) return refuse(400, { message: 'A log holds the token of its player' });
      const sampled = (body.data as LogRecord[]).filter(isSampled);
      const player = playerOf(request);
      // A player is needed only if at least one log is sampled. A batch of unsampled logs passes
      // without a token.
      if (sampled.length > 0 && !player) return refuse(403, { message: 'The token belongs to no player' });
      // Only the sampled logs have to name the app load, version and model.
      const missing = misfit(sampledRules, ...sampled);
      if (missing) return refuse(400, { message: missing });
      noteBatch('log', player?.name, body.data.map(logLine));
    },
    'POST log/v1/app/:appId/perf/sn/22/client/:clientId/metrics': request => {
      const { body } = request;
      const message = misfit(batchRules, body) ?? misfit(metricRules, ...body.data);
      if (message) return refuse(400, { message });
      noteBatch('metrics', playerOf(request)?.name, body.data.map(metricLine));
    },
  },
});
