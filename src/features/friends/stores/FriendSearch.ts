import { action, computed, observable } from 'mobx';
import type { UserModel } from '@/features/players';

interface Friends {
  readonly friends: readonly UserModel[];
}

/** Players type names as their keyboard has them: "ines" finds Inês. */
const plain = (text: string): string => text.normalize('NFD').replaceAll(/\p{M}/gu, '').toLowerCase();

/** Finds friends by any part of their name or username. */
export class FriendSearch {
  @observable accessor text = '';

  constructor(private readonly userStore: Friends) {}

  @action change(text: string): void {
    this.text = text;
  }

  /** Nothing while there is no text. */
  @computed get results(): readonly UserModel[] | undefined {
    // Keyboards put a blank behind each word that they complete.
    const wanted = plain(this.text.trim());
    if (!wanted) return undefined;
    return this.names.filter(({ names }) => names.includes(wanted)).map(({ friend }) => friend);
  }

  /** Worked out once, not with each letter of the search. */
  @computed private get names() {
    return this.userStore.friends.map(friend => ({
      friend,
      names: plain(`${friend.unsafeDisplayNameLowerCase}\n${friend.nameLowerCase}`),
    }));
  }
}
