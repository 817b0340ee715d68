import { InjectionToken, InputSignalWithTransform, Type } from '@angular/core';

/** Every screen by its class name. `app/screens.ts` fills this list from those of the areas. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- filled by declaration merging
export interface Screens {}

export type ScreenName = keyof Screens & string;

/** How a screen's code is fetched when it is first opened. */
export type ScreenLoader<T = unknown> = () => Promise<{ default: Type<T> }>;

/**
 * A form that opens with the code of its editors, or not at all: where that came only at the tap on "Add" and failed,
 * the form could never be finished.
 */
export const withEditors =
  <T>(form: ScreenLoader<T>, editors: Record<string, ScreenLoader>): ScreenLoader<T> =>
  async () => {
    const [loaded] = await Promise.all([form(), ...Object.values(editors).map((editor) => editor())]);
    return loaded;
  };

export const SCREENS = new InjectionToken<Record<string, ScreenLoader>>('screens');

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- matches inputs of every type
type Input<Value = any> = InputSignalWithTransform<any, Value>;

/** The values that a screen takes when it is opened: its inputs, by name. */
type InputsOf<T> = {
  [K in keyof T as T[K] extends Input ? K : never]: T[K] extends Input<infer Value> ? Value : never;
};
type OptionalKeys<T> = { [K in keyof T]-?: undefined extends T[K] ? K : never }[keyof T];
type Parameters<T> = Omit<InputsOf<T>, OptionalKeys<InputsOf<T>>> &
  Partial<Pick<InputsOf<T>, OptionalKeys<InputsOf<T>>>>;

export type ScreenParameters<N extends ScreenName> =
  Screens[N] extends ScreenLoader<infer T> ? Parameters<T> : Record<string, unknown>;

/** Parameters may be left out where the screen needs none. */
export type Arguments<N extends ScreenName> =
  Record<never, never> extends ScreenParameters<N>
    ? [parameters?: ScreenParameters<N>]
    : [parameters: ScreenParameters<N>];

/** A screen to open, with its parameters checked, as data. */
export interface Destination {
  name: ScreenName;
  parameters?: Record<string, unknown>;
}

export const to = <N extends ScreenName>(name: N, ...[parameters]: Arguments<N>): Destination => ({
  name,
  parameters: parameters as Record<string, unknown> | undefined,
});
