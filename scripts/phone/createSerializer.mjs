/**
 * Copies values between the app's JavaScript context and that of the animations, like the native part of
 * Worklets 0.10. Both contexts pass references to values: empty objects, which only this serializer can read.
 * A function can be called in the other context only if it is a worklet.
 */
export function createSerializer({ app, ui }) {
  /** By reference: the function that copies its value into a context. */
  const copiers = new WeakMap();
  const copy = (reference, to) => reference && copiers.get(reference)(to);
  const copyList = (references, to) => to.Array.from(references, (each) => copy(each, to));

  function copyObject(references, to) {
    const object = new to.Object();
    for (const name in references) object[name] = copy(references[name], to);
    return object;
  }
  /** Animations get the same copy each time. */
  function once(copier) {
    let kept;
    return (to) => (to === ui ? (kept ??= copier(ui)) : copier(to));
  }

  /** The functions that a context gets to create and read references. */
  function createFunctions(context) {
    function refer(copier, reference = new context.Object()) {
      reference.__serializableRef = true;
      copiers.set(reference, copier);
      return reference;
    }
    const referTo = (value) => refer(() => value);
    const referToWorklet = (references) =>
      refer(once((to) => to.__valueUnpacker(copyObject(references, to))));
    function referToObject(references, isKept) {
      const copier = (to) => copyObject(references, to);
      return refer(isKept ? once(copier) : copier);
    }

    return {
      createSerializableString: referTo,
      createSerializableNumber: referTo,
      createSerializableBoolean: referTo,
      createSerializableUndefined: () => referTo(undefined),
      createSerializableNull: () => referTo(null),
      createSerializableArray: (references) => refer((to) => copyList(references, to)),
      createSerializableSet: (references) => refer((to) => new to.Set(copyList(references, to))),
      createSerializableRegExp: (text, flags) => refer((to) => new to.RegExp(text, flags)),
      createSerializableObject: referToObject,
      createSerializableLEGACY: referToObject,
      createSerializableInitializer: referToWorklet,
      createSerializableWorklet: referToWorklet,
      createSerializableNonWorkletFunction: (run, name) =>
        refer((to) => (to === app ? run : refer(() => run, to.__remoteFunctionUnpacker(name)))),

      /** A shared value lives in the context of the animations. */
      createShareable(id, initial, _isImmediate, decorateHost, decorateGuest) {
        const createHost = once((to) =>
          to.__shareableHostUnpacker(copy(initial, to), copy(decorateHost, to)),
        );
        const createGuest = (to) =>
          to.__shareableGuestUnpacker(id, refer(copier), copy(decorateGuest, to));
        const copier = (to) => (to === ui ? createHost(to) : createGuest(to));
        return refer(copier);
      },
      createSynchronizable(value) {
        const copier = (to) => to.__synchronizableUnpacker(refer(copier));
        copier.value = value;
        return refer(copier);
      },
      synchronizableGetBlocking: (reference) => copy(copiers.get(reference).value, context),
      synchronizableSetBlocking: (reference, value) => void (copiers.get(reference).value = value),
    };
  }

  return { copy, createFunctions };
}
