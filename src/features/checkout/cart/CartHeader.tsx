import { StyleSheet, View } from 'react-native';
import { Messages } from '@/config/Messages';
import { CustomerTurnover } from '@/features/account/CustomerTurnover';
import { showAlert } from '@/store/alertSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectCartTotal, selectUserProfile } from '@/store/selectors';
import { AlertMessage } from '@/ui/AlertMessage';
import { PageTitle } from '@/ui/PageTitle';
import { EmptyCartButton } from './EmptyCartButton';

const { title, generalText } = Messages.cartChanged;

/** What stands above the cart's lines. */
export function CartHeader({ hasChanged }: { hasChanged: boolean }) {
  const dispatch = useAppDispatch();
  const hasItems = useAppSelector(selectCartTotal) > 0;
  const isBusiness = Boolean(useAppSelector(selectUserProfile)?.b2b);
  const explain = () => dispatch(showAlert({ alertHeader: '', alertMessage: generalText }));
  return (
    <>
      {isBusiness && <CustomerTurnover style={styles.turnover} />}
      {hasItems && (
        <View style={styles.row}>
          <PageTitle startText="My" endText="Cart" />
          <EmptyCartButton />
        </View>
      )}
      {hasChanged && (
        <AlertMessage type="warning" icon="question-circle" message={title} onPress={explain} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  turnover: { marginBottom: 15 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
});
