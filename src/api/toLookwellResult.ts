import { isRecord } from '@/platform/isRecord';
import type { LookwellResult } from './records/lookwell';

/** It may come as a text, as it stood in an address. 0 and -1 say that there is none. */
function readNumber(value: unknown): number | undefined {
  const number = Number(value);
  return number > 0 ? number : undefined;
}

/** Whatever else a result holds, without these there is nothing in it for her. */
const isOfUse = ({ question, filters, answer }: LookwellResult['result']) =>
  Boolean(question?.queryName || filters?.length || answer);

/** What the smart search has understood. Where that is nothing, a part may be null or an empty list. */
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
