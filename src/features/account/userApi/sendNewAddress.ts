import type { FetchArgs, FetchBaseQueryMeta, QueryReturnValue } from '@reduxjs/toolkit/query';
import { isResponseLost, explainLostResponse, type BaseQueryError } from '@/api/BaseQueryError';
import type { AddressType, CustomerAddress } from '@/api/records/customer';
import { isSameAddress } from '../isSameAddress';
import { getAddressListPath, type ListReply } from './addressListsApi';

type Answer = QueryReturnValue<unknown, BaseQueryError, FetchBaseQueryMeta>;
/** The `baseQuery` argument of a `queryFn`. */
type Ask = (request: string | FetchArgs) => Answer | PromiseLike<Answer>;
type NewAddress = Partial<CustomerAddress> & { type: AddressType };

/** The types of address for which the response to the last new address was lost. */
const unanswered = new Set<AddressType>();

/**
 * Sends a new address. If the response is lost, the address may have been saved all the same: look for it in
 * the list, and don't send it again if it is there.
 */
export async function sendNewAddress(address: NewAddress, ask: Ask): Promise<Answer> {
  const { type } = address;
  /** Resolves to undefined if the list doesn't contain the address. */
  const findSaved = async (): Promise<Answer | undefined> => {
    const list = await ask(getAddressListPath(type));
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
