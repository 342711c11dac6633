import type { FetchArgs, FetchBaseQueryMeta, QueryReturnValue } from '@reduxjs/toolkit/query';
import { isResponseLost, explainLostResponse, type BaseQueryError } from '@/api/BaseQueryError';
import type { AddressType, CustomerAddress } from '@/api/records/customer';
import { isSameAddress } from '../isSameAddress';
import { listOf, type ListReply } from './addressListsApi';

type Answer = QueryReturnValue<unknown, BaseQueryError, FetchBaseQueryMeta>;
/** Sends a request, as an endpoint's own function is given it. */
type Ask = (request: string | FetchArgs) => Answer | PromiseLike<Answer>;
type NewAddress = Partial<CustomerAddress> & { type: AddressType };

/** The types of which an address was sent whose answer has never arrived. */
const unanswered = new Set<AddressType>();

/**
 * Sends an address that the customer adds. One whose answer was lost may be saved all the same: it is
 * looked for in her list, and not sent again if it is there.
 */
export async function sendNewAddress(address: NewAddress, ask: Ask): Promise<Answer> {
  const { type } = address;
  /** Gives nothing when the list doesn't have it. */
  const findSaved = async (): Promise<Answer | undefined> => {
    const list = await ask(listOf(type));
    if (list.error) return list;
    const isSaved = (list.data as ListReply).items?.some(
      (saved) => isSameAddress(saved, address) && (saved.is_default || !address.is_default),
    );
    if (isSaved) unanswered.delete(type);
    return isSaved ? { data: null } : undefined;
  };

  const former = unanswered.has(type) ? await findSaved() : undefined;
  if (former) return former;

  const answer = await ask({ url: '/customer/profile/address', method: 'POST', body: address });
  if (!answer.error || !isResponseLost(answer.error)) {
    unanswered.delete(type);
    return answer;
  }
  unanswered.add(type);
  const saved = await findSaved();
  return saved?.error ? { error: explainLostResponse(answer.error) } : (saved ?? answer);
}
