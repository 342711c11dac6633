import type { ModificationInfo } from '@/api/records/vehicles';

/** A car in short, as "Swift 1.2 Petrol". */
export function getCarCaption({ parent, name, attributes }: ModificationInfo): string {
  const engine = attributes?.find(({ label }) => label === 'Engine type');
  return [parent.model_line.name, name, engine?.value].filter(Boolean).join(' ');
}
