import { loc } from '@/core/text/loc';
import type { UserModel } from '@/features/players';
import '../texts/friendsTexts';
import { SocialSectionType } from './SocialSectionType';

const titles: Partial<Record<SocialSectionType, string>> = {
  [SocialSectionType.NewAndReact]: 'lrm3_social_new_and_recently_returned_section_title',
  [SocialSectionType.OnlineFriends]: 'lrm3_social_online_friends_section_title',
  [SocialSectionType.ActiveFriends]: 'lrm3_social_actively_playing_section_title',
  [SocialSectionType.FacebookConnect]: 'lrm3_social_fbconnect_header',
};

/** A section of a list of friends. It never changes: lists get new ones. */
export class SocialSectionModel {
  constructor(
    readonly type: SocialSectionType,
    readonly data: readonly UserModel[] = [],
    /** The letter of a section that is one of several. */
    private readonly initial?: string,
  ) {}

  /** Observable: the player may change the language. */
  get title(): string | undefined {
    const key = titles[this.type];
    return key ? loc(key) : this.initial?.toUpperCase();
  }

  get key(): string {
    return this.type + (this.initial ?? '');
  }

  /** The same section with these players. */
  with(data: readonly UserModel[]): SocialSectionModel {
    return new SocialSectionModel(this.type, data, this.initial);
  }

  getIndexForUser(user: UserModel): number {
    return this.data.indexOf(user);
  }
}
