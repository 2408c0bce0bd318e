import { action, observable } from 'mobx';
import { inject, InjectableBase, ServiceTypes, token } from '@/core/container';
import { serialisable } from '@/core/model';

export const kStartPageStore = token<StartPageStore>('StartPageStore');

/** The one setting of the start page: it shows that what a player chooses outlives the app. */
export class StartPageStore extends InjectableBase {
  @serialisable(undefined, { deviceOwned: true }) @observable accessor luckyLetter = 'L';

  constructor(private readonly localStorageService = inject(ServiceTypes.LocalStorage)) {
    super(kStartPageStore);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  @action choose(letter: string): void {
    this.luckyLetter = letter;
  }
}
