import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PageTitle } from '@/ui/PageTitle';
import { ReturnList } from './ReturnList';

/** All that the customer has sent back. */
export function MyReturnsPage() {
  const customerId = useAppSelector(selectUserProfile)?.id;
  return (
    <View style={styles.page}>
      <PageTitle startText="Returns" style={styles.title} />
      {customerId === undefined ? (
        <LoadingSpinner style={styles.page} />
      ) : (
        <ReturnList customerId={customerId} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { paddingTop: 20, paddingBottom: 10, paddingHorizontal: 20 },
});
