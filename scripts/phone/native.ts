/** A function that crosses the line between script and native code. */
// biome-ignore lint/suspicious/noExplicitAny: that line has no types
export type Callback = (...args: any[]) => unknown;

/** How made-up native code calls into the app. What the app throws there is a fault, not the end of the test run. */
export type Bridge = {
  call(run: Callback, ...args: unknown[]): void;
  later(run: Callback, ms?: number, ...args: unknown[]): number;
  emit(event: string, data: object): void;
};

/** The base of every native module and class. */
export class Native {
  addListener = () => ({ remove() {} });
}

/** A native module that does nothing, whatever it is asked beyond `known`. Names with a capital are its classes. */
export const nativeModule = (known: object = {}) =>
  new Proxy(Object.assign(new Native(), known), {
    get(module, name) {
      if (name in module || typeof name !== 'string' || name === 'then') return Reflect.get(module, name);
      if (/^[A-Z]/.test(name)) return class extends Native {};
      if (name === 'getConstants') return () => known;
      return name.endsWith('Async') ? async () => null : () => {};
    },
  });
