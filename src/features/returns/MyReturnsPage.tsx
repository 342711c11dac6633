/*
 * Shows the returns of the signed-in customer as soon as the store holds the customer's id. Until
 * then it requests the profile, with a spinner meanwhile and a notice with a retry after a
 * failure.
 */
import { StyleSheet, View } from 'react-native';
import { userApi } from '@/features/account/userApi';
import { useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PageTitle } from '@/ui/PageTitle';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { ReturnList } from './ReturnList';

export function MyReturnsPage() {
  // The id is read from the store and not from the query's result, so the list appears, and the
  // query is skipped, once the store has it.
  const customerId = useAppSelector(selectUserProfile)?.id;
  // The profile may have failed to load when the app started: request it again.
  const { isError, refetch } = userApi.useGetProfileQuery(undefined, {
    skip: customerId !== undefined,
  });
  return (
    <View style={styles.page}>
      <PageTitle startText="Returns" style={styles.title} />
      {customerId !== undefined && <ReturnList customerId={customerId} />}
      {customerId === undefined && !isError && <LoadingSpinner style={styles.page} />}
      {isError && (
        <View style={styles.notice}>
          <UnavailableNotice onRetry={refetch} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { paddingTop: 20, paddingBottom: 10, paddingHorizontal: 20 },
  notice: { paddingHorizontal: 20 },
});
