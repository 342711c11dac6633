import type { FetchArgs, FetchBaseQueryMeta, QueryReturnValue } from '@reduxjs/toolkit/query';
import { isResponseLost, explainLostResponse, type BaseQueryError } from '@/api/BaseQueryError';
import type { AddressType, CustomerAddress } from '@/api/records/customer';
import { isSameAddress } from '../isSameAddress';
import { getAddressListPath, type ListReply } from './addressListsApi';

type Result = QueryReturnValue<unknown, BaseQueryError, FetchBaseQueryMeta>;
/** The `baseQuery` argument of a `queryFn`. */
type BaseQuery = (request: string | FetchArgs) => Result | PromiseLike<Result>;
type NewAddress = Partial<CustomerAddress> & { type: AddressType };

/** The types of address for which the response to the last new address was lost. */
const lostResponses = new Set<AddressType>();

/**
 * Sends a new address. If the response is lost, the address may have been saved all the same: look for it in
 * the list, and don't send it again if it is there.
 */
export async function sendNewAddress(address: NewAddress, baseQuery: BaseQuery): Promise<Result> {
  const { type } = address;
  /** Resolves to undefined if the list doesn't contain the address. */
  const findSaved = async (): Promise<Result | undefined> => {
    const list = await baseQuery(getAddressListPath(type));
    if (list.error) return list;
    const isSaved = (list.data as ListReply).items?.some(
      (saved) => isSameAddress(saved, address) && (saved.is_default || !address.is_default),
    );
    if (isSaved) lostResponses.delete(type);
    return isSaved ? { data: null } : undefined;
  };

  const savedBefore = lostResponses.has(type) ? await findSaved() : undefined;
  if (savedBefore) return savedBefore;

  const result = await baseQuery({
    url: '/customer/profile/address',
    method: 'POST',
    body: address,
  });
  if (!result.error || !isResponseLost(result.error)) {
    lostResponses.delete(type);
    return result;
  }
  lostResponses.add(type);
  const saved = await findSaved();
  return saved?.error ? { error: explainLostResponse(result.error) } : (saved ?? result);
}
