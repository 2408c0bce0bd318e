import { json, memory, refuse, service } from '../service';
import { currentWorld } from '../worlds';

const files = import.meta.glob<unknown>('../documents/*.json', { eager: true, import: 'default' });

/** JSON documents that the app fetches by their address alone: a file in `documents/`, changed on the panel. */
const documents = memory((): Record<string, unknown> =>
  Object.fromEntries(Object.entries(files).map(([path, document]) => [/([^/]+)\.json$/.exec(path)?.[1], document])),
);

/** The pictures and films that a document names lie on this server, too. */
const withOwnPictures = (document: unknown): unknown =>
  JSON.parse(
    JSON.stringify(document).replaceAll(
      'https://pictures.lorimo.example/',
      `http://${currentWorld().host}/api/pictures/`,
    ),
  );

export default service({
  title: 'Documents',
  routes: {
    'GET documents/:name': ({ params: { name = '' } }) =>
      documents.now[name] === undefined
        ? refuse(404, { message: `There is no document ${name}` })
        : withOwnPictures(documents.now[name]),
  },
  switches: {
    'By name': json(
      () => documents.now,
      changed => {
        documents.now = changed;
      },
    ),
  },
});
