import { deviceStorage } from '@/platform/deviceStorage';

interface Entry {
  customerId: number;
}

/** A list that this device keeps under a key. What all its customers have there stands together. */
export function createCustomerList<T extends Entry>(key: string) {
  function read(): T[] {
    const text = deviceStorage.getString(key) ?? '[]';
    try {
      const saved: unknown = JSON.parse(text);
      return Array.isArray(saved) ? saved : [];
    } catch {
      // What nobody can read must not keep her from preparing returns for good.
      return [];
    }
  }
  return {
    get: (customerId: number): T[] => read().filter((entry) => entry.customerId === customerId),
    /** Replaces what one of them has there. */
    save(customerId: number, entries: T[]): void {
      const others = read().filter((entry) => entry.customerId !== customerId);
      deviceStorage.save(key, JSON.stringify([...others, ...entries]));
    },
  };
}
