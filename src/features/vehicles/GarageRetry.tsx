import { FORCE_REFETCH } from '@/api/forceRefetch';
import { userApi } from '@/features/account/userApi';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserGarage } from '@/store/selectors';
import { TextLink } from '@/ui/TextLink';

/** A link to load the garage again. Shown if that has failed and no cars are known. */
export function GarageRetry() {
  const dispatch = useAppDispatch();
  const { garageCars, garageCarsError } = useAppSelector(selectUserGarage);
  if (!garageCarsError || garageCars.length > 0) return null;
  const load = () => void dispatch(userApi.endpoints.getGarage.initiate(undefined, FORCE_REFETCH));
  return <TextLink title="Could not load your cars. Try again" onPress={load} />;
}
