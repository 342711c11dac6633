import type {
  LookwellFilter,
  LookwellOption,
  LookwellQuestion,
  LookwellResult,
} from '@/api/records/lookwell';

/** Functions that read what to show from a response of the smart search. */

/** A question that waits for an answer. */
export interface OpenQuestion extends LookwellQuestion {
  options: LookwellOption[];
}

const QUESTIONS_IN_WORDS = ['brand', 'year', 'engineLitres', 'engineFuel'];

/** The open question, if there is one. The options of `QUESTIONS_IN_WORDS` lose their pictures. */
export function getQuestion({ result }: LookwellResult): OpenQuestion | undefined {
  const { question } = result;
  if (!question || !isFilled(question)) return undefined;
  const { queryName } = question;
  const options = question.options ?? [];
  if (!QUESTIONS_IN_WORDS.includes(queryName)) return { ...question, options };
  return { ...question, options: options.map((option) => ({ ...option, image: null })) };
}

const isFilled = (
  question: LookwellQuestion | Record<string, never>,
): question is LookwellQuestion => Boolean(question.queryName);

/** A question with the number of its options. */
export const getQuestionTitle = ({ content, options }: OpenQuestion): string =>
  options.length > 0 ? `${content} (${options.length})` : content;

/** The label of a fact that the search has recognised. */
export const getFiltersName = ({ type, name }: LookwellFilter): string =>
  type === 'engineLitres' && name === '0' ? 'Electric Motor' : name;
