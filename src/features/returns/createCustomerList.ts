import { deviceStorage } from '@/platform/deviceStorage';

interface Entry {
  customerId: number;
}

/** A list in the device's storage. The entries of all customers are stored together, under `key`. */
export function createCustomerList<T extends Entry>(key: string) {
  function read(): T[] {
    const text = deviceStorage.getString(key) ?? '[]';
    try {
      const saved: unknown = JSON.parse(text);
      return Array.isArray(saved) ? saved : [];
    } catch {
      // Treat unreadable data as empty. If this threw, `save` would fail forever.
      return [];
    }
  }
  return {
    get: (customerId: number): T[] => read().filter((entry) => entry.customerId === customerId),
    /** Replaces the entries of one customer. */
    save(customerId: number, entries: T[]): void {
      const others = read().filter((entry) => entry.customerId !== customerId);
      deviceStorage.save(key, JSON.stringify([...others, ...entries]));
    },
  };
}
