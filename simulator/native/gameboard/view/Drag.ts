import { isSlot, type Place } from '../draft';
import { indexAt, offsetOf, type Measures } from '../measures';

export type DragParts = {
  readonly root: HTMLElement;
  /** Cuts the board off at its own edge while it is larger. */
  readonly lens: HTMLElement;
  readonly pan: HTMLElement;
  readonly zoom: HTMLElement;
  readonly rack: HTMLElement;
  readonly held: HTMLElement;
  /** The square that the finger points at, with its row and column. */
  readonly aim: HTMLElement;
  readonly row: HTMLElement;
  readonly column: HTMLElement;
};

type Ports = {
  measures(): Measures;
  columns(): number;
  rows(): number;
  /** A tile that the player may take, as it shows. */
  tileAt(place: Place): { readonly letter: string; readonly points: string } | undefined;
  canLand(square: number): boolean;
  tap(place: Place): void;
  drop(from: Place, to: Place): void;
  setLifted(isLifted: boolean): void;
};

/** A finger that moves less than this has tapped. */
const kSlop = 6;
const kZoom = 1.62;
const kZoomTime = 200;
/** Between the square and the tile above it. */
const kHover = 14;
const kHeldSize = 74;

type Point = { readonly x: number; readonly y: number };
type Touch = Point & { readonly id: number; readonly from: Place | undefined };

/** A tile under the finger. While it moves, only a few transforms change: nothing is laid out or drawn anew. */
export class Drag {
  private touch: Touch | undefined;
  private isLifted = false;
  private at: Point = { x: 0, y: 0 };
  /** Measured when a finger comes down, not while it moves. */
  private room = new DOMRect();
  private board = new DOMRect();
  private rack = new DOMRect();
  private scale = 1;
  private aimed: number | undefined;
  private growth = 0;
  private target = 1;
  private source: HTMLElement | null = null;

  constructor(
    private readonly parts: DragParts,
    private readonly ports: Ports,
  ) {}

  /** Listens until the answer is called. */
  listen(): () => void {
    const { root } = this.parts;
    const events = { pointerdown: this.begin, pointermove: this.move, pointerup: this.end, pointercancel: this.cancel };
    for (const [name, listener] of Object.entries(events)) root.addEventListener(name, listener as EventListener);
    return () => {
      this.cancel();
      for (const [name, listener] of Object.entries(events)) root.removeEventListener(name, listener as EventListener);
    };
  }

  /** Lets go of the tile: it stays where it was. */
  cancel = (): void => {
    if (this.isLifted) this.letGo();
    this.touch = undefined;
  };

  private readonly begin = (event: PointerEvent): void => {
    // A press beside an open sheet closes it: the board below hears nothing of it.
    if (this.touch || event.button > 0 || (event.target as Element).closest('.veil')) return;
    const { lens, rack, root } = this.parts;
    this.room = root.getBoundingClientRect();
    this.board = lens.getBoundingClientRect();
    this.rack = rack.getBoundingClientRect();
    const from = this.placeAt(event);
    if (!from || (event.target as Element).closest('button:not([data-tile])')) return;
    this.touch = { id: event.pointerId, x: event.clientX, y: event.clientY, from };
    root.setPointerCapture(event.pointerId);
  };

  private readonly move = (event: PointerEvent): void => {
    const { touch } = this;
    if (touch?.id !== event.pointerId) return;
    this.at = { x: event.clientX, y: event.clientY };
    const isFar = Math.hypot(touch.x - event.clientX, touch.y - event.clientY) > kSlop;
    if (!this.isLifted && isFar) this.lift(touch.from);
    if (this.isLifted) this.follow();
  };

  private readonly end = (event: PointerEvent): void => {
    const { touch, isLifted } = this;
    if (touch?.id !== event.pointerId) return;
    this.touch = undefined;
    const to = this.placeAt(event);
    if (isLifted) this.letGo();
    if (!touch.from) return;
    if (!isLifted) this.ports.tap(touch.from);
    else if (to && (isSlot(to) || this.ports.canLand(to.square))) this.ports.drop(touch.from, to);
  };

  private lift(from: Place | undefined): void {
    const tile = from && this.ports.tileAt(from);
    if (!tile) return;
    const { held, root } = this.parts;
    held.firstElementChild!.replaceChildren(
      tile.letter,
      Object.assign(document.createElement('sub'), { textContent: tile.points }),
    );
    held.hidden = false;
    const name = isSlot(from) ? `slot-${from.slot}` : `square-${from.square}`;
    this.source = root.querySelector(`[data-tile="${name}"]`);
    this.source?.style.setProperty('visibility', 'hidden');
    this.isLifted = true;
    root.dataset.lifting = '';
    this.ports.setLifted(true);
  }

  private letGo(): void {
    this.parts.held.hidden = true;
    this.source?.style.removeProperty('visibility');
    this.isLifted = false;
    delete this.parts.root.dataset.lifting;
    this.point(undefined);
    this.growTo(1);
    this.ports.setLifted(false);
  }

  private follow(): void {
    const { x, y } = this.at;
    const { left, top } = this.room;
    this.parts.held.style.transform = `translate3d(${x - left - kHeldSize / 2}px,${y - top - kHeldSize - kHover}px,0)`;
    const place = this.placeAt({ clientX: x, clientY: y });
    const square = place && !isSlot(place) ? place.square : undefined;
    this.point(square);
    if (!this.ports.measures().isTablet) this.growTo(square === undefined ? 1 : kZoom);
    this.pan();
  }

  private point(square: number | undefined): void {
    if (square === this.aimed) return;
    this.aimed = square;
    const { aim, row, column } = this.parts;
    for (const part of [aim, row, column]) part.hidden = square === undefined;
    if (square === undefined) return;
    const measures = this.ports.measures();
    const x = offsetOf(measures, square % this.ports.columns());
    const y = offsetOf(measures, Math.floor(square / this.ports.columns()));
    aim.hidden = !this.ports.canLand(square);
    aim.style.transform = `translate(${x}px,${y}px)`;
    row.style.transform = `translateY(${y}px)`;
    column.style.transform = `translateX(${x}px)`;
  }

  /** The spot under the finger stays there, so that each square is where it was and the board never leaves its frame. */
  private pan(): void {
    const { left, top, width, height } = this.board;
    const within = (value: number, most: number) => Math.min(Math.max(value, 0), most);
    const x = within(this.at.x - left, width) * (1 - this.scale);
    const y = within(this.at.y - top, height) * (1 - this.scale);
    this.parts.pan.style.transform = `translate3d(${x}px,${y}px,0)`;
  }

  private growTo(target: number): void {
    if (target === this.target) return;
    this.target = target;
    cancelAnimationFrame(this.growth);
    const from = this.scale;
    const { zoom } = this.parts;
    // Drawn once more when it has its size, and until then as it was.
    zoom.style.willChange = 'transform';
    const begun = performance.now();
    const step = (now: number) => {
      const share = Math.min(Math.max((now - begun) / kZoomTime, 0), 1);
      this.scale = from + (target - from) * (1 - (1 - share) ** 3);
      zoom.style.transform = `scale(${this.scale})`;
      this.pan();
      if (share < 1) this.growth = requestAnimationFrame(step);
      else zoom.style.willChange = '';
    };
    this.growth = requestAnimationFrame(step);
  }

  private placeAt({ clientX: x, clientY: y }: Pick<PointerEvent, 'clientX' | 'clientY'>): Place | undefined {
    const { board, rack } = this;
    if (x >= rack.left && x < rack.right && y >= rack.top && y < rack.bottom) {
      const slots = this.parts.rack.dataset.slots;
      return { slot: Math.min(Math.floor(((x - rack.left) / rack.width) * Number(slots)), Number(slots) - 1) };
    }
    const column = indexAt(this.ports.measures(), x - board.left, this.ports.columns());
    const row = indexAt(this.ports.measures(), y - board.top, this.ports.rows());
    return column === undefined || row === undefined ? undefined : { square: row * this.ports.columns() + column };
  }
}
