const instances = new WeakMap<object, SingtonCls>();

/** Base of everything that exists once. The instance is made at the first `getInstance()` and kept. */
export class SingtonCls {
  static getInstance<T extends SingtonCls, A extends unknown[]>(this: new (...args: A) => T, ...args: A): T {
    let instance = instances.get(this) as T | undefined;
    if (!instance) {
      instance = new this(...args);
      instances.set(this, instance);
    }
    return instance;
  }
}
