import { memo, type ComponentType } from 'react';
import { DependencyContainer } from '@/core/container';
import { attempt } from './attempt';
import { ErrorBoundary } from './ErrorBoundary';
import { kFailureStore } from './FailureStore';

type Answer<Member> = Member extends (...args: never[]) => infer Result ? Result : Member;
type Answers<T> = { readonly [Key in keyof T]?: Answer<NonNullable<T[Key]>> };
type Call = (...args: unknown[]) => unknown;

const isLeftOut = (name: string): boolean => DependencyContainer.find(kFailureStore)?.isLeftOut(name) ?? false;

/** Which of several a component draws, if there are several. */
interface Which {
  readonly entryId?: string;
  readonly row?: { readonly id: string | number };
}

const nameOfOne = (name: string, id: string | number): string => `${name} ${id}`;

/** The component in a boundary of its own. What fails is left out, as the `FailureStore` then knows. */
function bounded(name: string, Part: ComponentType<Which> & { readonly load?: unknown }): ComponentType {
  const Bounded = memo((props: Which) => {
    const id = props.entryId ?? props.row?.id;
    const leaveOut = () =>
      DependencyContainer.find(kFailureStore)?.leaveOut(id === undefined ? name : nameOfOne(name, id));
    return (
      <ErrorBoundary name={name} onError={leaveOut}>
        <Part {...props} />
      </ErrorBoundary>
    );
  });
  // Owners may load a `featurePart` before it shows.
  return (Part.load ? Object.assign(Bounded, { load: Part.load }) : Bounded) as unknown as ComponentType;
}

/** Stands between a feature's entry and those who read it. */
class Isolation implements ProxyHandler<Call> {
  private readonly members = new Map<string, unknown>();

  constructor(
    private readonly name: string,
    private readonly whenLeftOut: Readonly<Record<string, unknown>>,
  ) {}

  get(entry: Call, property: string | symbol): unknown {
    const key = String(property);
    const member: unknown = attempt(this.name, () => Reflect.get(entry, property) as unknown, this.whenLeftOut[key]);
    const isComponent = /^[A-Z]/.test(key);
    if (!member || (typeof member !== 'function' && !isComponent)) return member;
    if (!this.members.has(key)) {
      const { name } = this;
      this.members.set(key, isComponent ? bounded(name, member as ComponentType) : this.guard(key, member as Call));
    }
    return this.members.get(key);
  }

  /** An entry may be a mere function. */
  apply(call: Call, _: unknown, args: unknown[]): unknown {
    return attempt(this.name, () => call(...args), undefined);
  }

  private guard(key: string, call: Call): Call {
    const instead = this.whenLeftOut[key];
    return (...args) => {
      if (key in this.whenLeftOut && isLeftOut(this.name)) return instead;
      const answer = attempt(this.name, () => call(...args), instead);
      return Array.isArray(instead) ? this.withoutFailed(answer as readonly unknown[]) : answer;
    };
  }

  /** Of several rows or pages only those that failed are missing. */
  private withoutFailed(all: readonly unknown[]): readonly unknown[] {
    const idOf = (each: unknown) => (each as { readonly id?: string }).id ?? (each as string);
    return all.filter(each => !isLeftOut(nameOfOne(this.name, idOf(each))));
  }
}

/**
 * Prepares the entries of a `registry` or a `slot` that stand beside each other on a page, so that a feature that fails
 * takes nothing else with it. Its components, whose names begin with a capital, get boundaries of their own. Its functions
 * answer `whenLeftOut` where they throw, and once a component has failed.
 */
export const isolated =
  <T extends object>(nameOf: (entry: T) => string, whenLeftOut: Answers<NoInfer<T>>) =>
  (entry: T): T =>
    new Proxy(entry, new Isolation(nameOf(entry), whenLeftOut) as ProxyHandler<object>) as T;
