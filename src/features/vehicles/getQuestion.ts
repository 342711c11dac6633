import type { LookwellQuestion, LookwellResult } from '@/api/records/lookwell';

const QUESTIONS_IN_WORDS = ['brand', 'year', 'engineLitres', 'engineFuel'];

/** The open question of the smart search, if there is one, with the pictures that are to be shown. */
export function getQuestion({ result }: LookwellResult): LookwellQuestion | undefined {
  const { question } = result;
  if (!question || !isFilled(question)) return undefined;
  const { queryName, options = [] } = question;
  if (!QUESTIONS_IN_WORDS.includes(queryName)) return { ...question, options };
  return { ...question, options: options.map((option) => ({ ...option, image: null })) };
}

const isFilled = (
  question: LookwellQuestion | Record<string, never>,
): question is LookwellQuestion => Object.keys(question).length > 0;
