/*
 * Holds what the social network tells of a player, each field an empty string until told. `update`
 * copies the plain fields by name, then handles the picture apart, as its address lies nested in
 * the record.
 */
import { identifier, lazyObservable, Model, ownName, serialisable, takeFields } from '@/core/model';
import { isObject } from '@/core/utils/isObject';
import type { FacebookUserRecord } from '@/net/login/FacebookUser';

/** A player as the social network knows them. */
export class FacebookUserModel extends Model {
  @serialisable(identifier()) @lazyObservable accessor id = '';
  @serialisable(ownName()) @lazyObservable accessor first_name = '';
  @serialisable(ownName()) @lazyObservable accessor last_name = '';
  @serialisable(ownName()) @lazyObservable accessor name = '';
  @serialisable() @lazyObservable accessor locale = '';
  @serialisable() @lazyObservable accessor gender = '';
  @serialisable() @lazyObservable accessor pictureUrl = '';

  /** A record without a picture leaves the one that is known. */
  update(record: FacebookUserRecord): void {
    takeFields(this, record, ['id', 'first_name', 'last_name', 'name', 'locale', 'gender']);
    // Gives false or undefined where the record has no picture data or address, and the check
    // below then leaves `pictureUrl` alone.
    const url = isObject(record.picture?.data) && record.picture.data.url;
    if (url) takeFields(this, { pictureUrl: url }, ['pictureUrl']);
  }
}
