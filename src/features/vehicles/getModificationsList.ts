import type { Modification, NamedRecord } from '@/api/records/vehicles';
import { getDateRange } from './getDateRange';

/** The heading above the modifications of one model: its name and when it was built. */
export function getModificationsGroupLabel(modifications: Modification[], modelId: number): string {
  const group = modifications.filter(({ parent }) => parent.model.id === modelId);
  return `${group[0]?.parent.model.name ?? ''} ${getDateRange(group)}`.trim();
}

/**
 * The rows of a modification picker: each model's heading, followed by its modifications by name.
 * A heading has a negative id and can't be chosen.
 */
export function getModificationsList(
  modifications: Modification[] = [],
): (Modification | NamedRecord)[] {
  const modelIds = new Set(modifications.map(({ parent }) => parent.model.id));
  return [...modelIds].flatMap((modelId, index) => [
    { id: -(index + 1), name: getModificationsGroupLabel(modifications, modelId) },
    ...modifications
      .filter(({ parent }) => parent.model.id === modelId)
      .sort((a, b) => a.name.localeCompare(b.name)),
  ]);
}
