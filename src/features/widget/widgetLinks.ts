import type { GameModel } from '@/features/games';

const kWidgetLink = 'Lorimo3://open?qv_phylum=ios_home_screen&qv_counter=ios_widget&qv_kingdom=click';

type LinkValues = Readonly<Record<string, string | number>>;

/** A link from the widget into the app. The family is the analytics' word for where it leads. */
export const getBaseDeeplink = (family: string, values: LinkValues = {}): string =>
  [kWidgetLink, ...Object.entries({ qv_family: family, ...values }).map(assign)].join('&');

const assign = ([name, value]: readonly [string, string | number]): string => `${name}=${encodeURIComponent(value)}`;

export const getDeeplinkForGame = ({ id }: Pick<GameModel, 'id'>, family: string): string =>
  getBaseDeeplink(family, { qv_action: 'game', qv_game_id: id });
