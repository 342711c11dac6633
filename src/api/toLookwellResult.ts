import { isRecord } from '@/platform/isRecord';
import type { LookwellResult } from './records/lookwell';

/** Ids and years may be strings, as they are copied from a URL. 0 and -1 mean that there is none. */
function readNumber(value: unknown): number | undefined {
  const number = Number(value);
  return number > 0 ? number : undefined;
}

/** Without a question, filters or an answer, a result has nothing to show. */
const isOfUse = ({ question, filters, answer }: LookwellResult['result']) =>
  Boolean(question?.queryName || filters?.length || answer);

/** Normalises a response of the smart search: `query` or `result` may be null or an empty list. */
export function toLookwellResult(reply: Partial<LookwellResult> | null): LookwellResult {
  const { query, result } = reply ?? {};
  const facts: LookwellResult['query'] = isRecord(query) ? query : {};
  return {
    query: {
      ...facts,
      vehicle: readNumber(facts.vehicle),
      brand: readNumber(facts.brand),
      line: readNumber(facts.line),
      year: readNumber(facts.year),
      category: readNumber(facts.category),
    },
    result: isRecord(result) && isOfUse(result) ? result : {},
  };
}
