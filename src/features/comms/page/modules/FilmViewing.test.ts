/*
 * Checks which events FilmViewing sends, and in what order, for a film that is started by hand and
 * for one that starts by itself. The taxonomy's four video methods are replaced by recorders that
 * write to one shared list, so order across different events is checked as well.
 */
import { expect, it, vi } from 'vitest';
import { CommsChannelTaxonomy } from '../CommsChannelTaxonomy';
import { FilmViewing } from './FilmViewing';

/** What is counted, in order: the event, and the play and the quarter that it belongs to. */
function watch(isAutoplay = false) {
  const counted: string[] = [];
  // Missing numbers are dropped, so an event without a play or quarter is recorded by its bare
  // name.
  const log = (name: string) => (_page: string, _part: string, play?: number, quarter?: number) =>
    void counted.push([name, play, quarter].filter(value => value !== undefined).join(' '));
  vi.spyOn(CommsChannelTaxonomy, 'commsVideoStartedViewing').mockImplementation(log('seen'));
  vi.spyOn(CommsChannelTaxonomy, 'commsVideoPlayPressed').mockImplementation(log('play'));
  vi.spyOn(CommsChannelTaxonomy, 'commsVideoPausePressed').mockImplementation(log('pause'));
  vi.spyOn(CommsChannelTaxonomy, 'commsVideoProgress').mockImplementation(log('quarter'));
  const viewing = new FilmViewing('page', 'film', isAutoplay);
  // At 100 seconds the quarters lie at 25, 50 and 75, and a time has to be past the mark, not on
  // it.
  viewing.duration = 100;
  viewing.begin();
  return { viewing, counted };
}

it('counts the quarters of each showing once, and every start and stop', () => {
  const { viewing, counted } = watch();
  // Ignored, because no progress has been made yet; the first play is counted by the progress to
  // 10 instead.
  viewing.changeRate(1);
  for (const time of [0, 10, 26, 30]) viewing.progress(time);
  viewing.changeRate(0);
  // A report without a rate must add neither a play nor a pause.
  viewing.changeRate();
  viewing.changeRate(1);
  for (const time of [51, 76, 99]) viewing.progress(time);
  viewing.end();
  expect(counted).toEqual([
    'seen',
    'play 1',
    'quarter 1 1',
    'pause 1',
    'play 2',
    'quarter 2 2',
    'quarter 2 3',
    'quarter 2 4',
  ]);
  counted.length = 0;
  viewing.replay();
  // The quarters start afresh under play 3, while the first sight of the film is not counted
  // again.
  viewing.progress(26);
  expect(counted).toEqual(['play 3', 'quarter 3 1']);
});

it('counts no press for a film that plays by itself', () => {
  const { viewing, counted } = watch(true);
  viewing.progress(10);
  expect(counted).toEqual(['seen']);
});
