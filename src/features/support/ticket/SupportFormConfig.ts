import { isRecord } from '@/platform/isRecord';
import { remoteConfig } from '@/platform/remoteConfig';
import { readRemoteRecord } from '@/platform/useRemoteConfig';
import { withTimeout } from '@/platform/withTimeout';

/** A question type of the support form, from the remote configuration. */
export interface QuestionType {
  /** The help desk's code. Several questions may share one. */
  type?: number | string;
  title: string;
  /** Markup, shown when the question is chosen. */
  description?: string;
  /** Replaces `description` for a signed-in customer. */
  descriptionForUser?: string;
  /** The ticket has to name one of the customer's orders. */
  isTypeOrder?: boolean;
  /** False for a question that the description answers: no ticket can be sent. */
  createTicket?: boolean;
}

/** A question type as an option of `Select`. */
export interface SupportFormQuestion extends QuestionType {
  id: string;
  value: QuestionType['type'];
  name: string;
}

/** A page of the help desk. */
export interface SupportFormLink {
  id: string;
  label: string;
  url: string;
}

export interface SupportFormConfig {
  questions: SupportFormQuestion[];
  links: SupportFormLink[];
}

const isQuestionType = (entry: unknown): entry is QuestionType =>
  isRecord(entry) && typeof entry.title === 'string';

const isLink = (entry: unknown): entry is SupportFormLink =>
  isRecord(entry) && typeof entry.label === 'string' && typeof entry.url === 'string';

const toQuestion = (question: QuestionType): SupportFormQuestion => ({
  ...question,
  id: `${question.type}_${question.title.replaceAll(' ', '_')}`,
  value: question.type,
  name: question.title,
});

/** On a bad connection, Firebase gives up only after a minute. */
const FETCH_TIMEOUT_MS = 5000;

/** Fetches the remote configuration. If that fails or takes too long, the last known one is used. */
export async function loadSupportFormConfig(): Promise<SupportFormConfig> {
  const fetching = remoteConfig.fetchAndActivate().catch(() => undefined);
  await withTimeout(fetching, FETCH_TIMEOUT_MS, undefined);
  const { tickets, links } = readRemoteRecord('config_support_form') ?? {};
  return {
    questions: Array.isArray(tickets) ? tickets.filter(isQuestionType).map(toQuestion) : [],
    links: Array.isArray(links) ? links.filter(isLink) : [],
  };
}
