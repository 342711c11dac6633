import { useRef } from 'react';
import type { FieldErrors } from 'react-hook-form';
import type { AddressValues } from './AddressValues';

/** Stores a field's vertical position, which its `onLayout` reports. */
export type FieldPlacer = (name: keyof AddressValues, y: number) => void;

/** Remembers where the fields stand, so that the page can be scrolled to the first faulty one. */
export function useFieldPositions() {
  const positions = useRef(new Map<string, number>());
  return {
    place: ((name, y) => positions.current.set(name, y)) satisfies FieldPlacer,
    findFirst: (errors: FieldErrors<AddressValues>): number =>
      Math.min(...Object.keys(errors).map((name) => positions.current.get(name) ?? Infinity)),
  };
}
