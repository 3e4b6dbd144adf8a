/** Opens an object database whose stores keep their keys apart from their values. */

/** Null when there is none for this visit: a private window, or storage that is turned off. `made` hears of a new one. */
export function openStores(
  factory: IDBFactory,
  name: string,
  version: number,
  stores: readonly string[],
  made: () => void = () => {},
): Promise<IDBDatabase | null> {
  return new Promise((resolve) => {
    const request = factory.open(name, version);
    let late = false;
    const none = () => {
      late = true;
      resolve(null);
    };
    request.onupgradeneeded = ({ oldVersion }) => {
      if (oldVersion === 0) made();
      const { result } = request;
      for (const store of stores)
        if (!result.objectStoreNames.contains(store)) result.createObjectStore(store);
    };
    request.onerror = none;
    request.onblocked = none;
    request.onsuccess = () => {
      if (late) request.result.close();
      else resolve(request.result);
    };
  });
}
