import type { LookwellQuestion } from '@/api/records/lookwell';

/** A question of the smart search with the number of its options. */
export const getQuestionTitle = ({ content, options }: LookwellQuestion): string =>
  options.length > 0 ? `${content} (${options.length})` : content;
