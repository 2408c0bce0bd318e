import { action, computedStruct, observableRef } from 'mobx';
import { inject, InjectableBase, ServiceTypes, UtilTypes } from '@/core/container';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

const { Gameboard, TabletGameboard } = NavigationRouteName;
const isBoard = (route: NavigationRouteName | undefined) => route === Gameboard || route === TabletGameboard;

/** From where the player has come to the board. */
export class GameboardNavigationModel extends InjectableBase {
  /** Null while the player is elsewhere. */
  @observableRef accessor fromRoute: NavigationRouteName | null | undefined = null;

  constructor(private readonly eventEmitterService = inject(ServiceTypes.EventEmitter)) {
    super(UtilTypes.GameboardNavigationModel);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.fromRoute = null;
    this.eventEmitterService.addListener(NavigationEvent.Navigate, this.handleNavigation);
  }

  @computedStruct get serializedModel(): object {
    return { fromRoute: this.fromRoute };
  }

  /** A tablet can open the board without a change of routes. Then `fromRoute` stays null. */
  private readonly handleNavigation = action((route?: NavigationRouteName, previous?: NavigationRouteName): void => {
    if (isBoard(route) && !isBoard(previous)) this.fromRoute = previous;
    else if (!isBoard(route) && isBoard(previous)) this.fromRoute = null;
  });
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardNavigationModel: GameboardNavigationModel;
  }
}
