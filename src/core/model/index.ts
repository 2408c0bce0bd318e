/** Records and their JSON: all that a model or a store needs to declare its fields. */
export { challengeObject, challengeKinds } from './challengeObject';
export { list, map, mapAsArray, mapAsArrayWithFilter, mapOrNull, set } from './collections';
export { lazyComputed, lazyObservable } from './lazyObservable';
export { Model } from './Model';
export { reference } from './reference';
export { primitive, type Schema } from './Schema';
export { alias, custom, date, identifier, object, optional, ownName, plainOf, plainRecord, raw } from './schemas';
export { deviceOwned, serialisable } from './serialisable';
export { takeFields } from './takeFields';
export { SKIP } from 'serializr';
