import type {
  CatalogueDate,
  ModelYears,
  ModificationReply,
  NamedRecord,
} from '../records/vehicles';
import { byName } from './byName';
import { toCars } from './toCars';

type Named<M> = M & { model: NamedRecord & { year: ModelYears } };

/**
 * Gives each modification the name that the pickers show, as "1.2/Petrol/BS IV", and its model.
 * Those built first come first.
 */
export function nameModifications<M extends ModificationReply>(replies: M[]): Named<M>[] {
  const modifications = toCars(replies);
  const idsByKey = new Map<string, Set<number>>();
  for (const modification of modifications) {
    const key = toTwinKey(modification);
    idsByKey.set(key, (idsByKey.get(key) ?? new Set()).add(modification.id));
  }
  const hasTwin = (modification: M) => (idsByKey.get(toTwinKey(modification))?.size ?? 0) > 1;
  return modifications
    .map((modification) => ({
      ...modification,
      name: composeName(modification, hasTwin(modification)),
      model: {
        id: modification.parent.model.id,
        name: modification.parent.model.name,
        year: { min: toMonth(modification.date_start), max: toMonth(modification.date_end) },
      },
    }))
    .sort(
      (a, b) =>
        Number(a.date_start ?? 0) - Number(b.date_start ?? 0) ||
        byName(a, b) ||
        (a.engine_power ?? 0) - (b.engine_power ?? 0),
    );
}

/** Modifications with the same key are twins: they get their engine codes or power in the name. */
const toTwinKey = ({ name, engine_liters, engine_type, parent }: ModificationReply) =>
  JSON.stringify([name, engine_liters, engine_type, parent.model.id]);

function composeName(modification: ModificationReply, hasTwin: boolean): string {
  const { name, engine_type, engine_codes, engine_power, emissionNorms } = modification;
  const power = engine_power ? `${engine_power}h.p.` : '';
  return [
    name,
    engine_type,
    ...(hasTwin ? [engine_codes || power] : []),
    ...(emissionNorms ? [emissionNorms] : []),
  ].join('/');
}

/** "201003" and "20100301" as "03.2010". */
const toMonth = (date?: CatalogueDate) => (date ? `${date.slice(4, 6)}.${date.slice(0, 4)}` : null);
