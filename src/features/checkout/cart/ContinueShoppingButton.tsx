import { StyleSheet } from 'react-native';
import { EVENT_CART_BACK } from '@/analytics/events';
import { FirebaseService } from '@/analytics/FirebaseService';
import { navigate } from '@/api/navigationService';
import { useAppDispatch } from '@/store/hooks';
import { openVosPartNumber } from '@/store/partsActions';
import { ButtonOutlined } from '@/ui/ButtonOutlined';

/** Leads from the cart to the home page. */
export function ContinueShoppingButton() {
  const dispatch = useAppDispatch();
  const leave = () => {
    dispatch(openVosPartNumber(true));
    void FirebaseService.logEvent(EVENT_CART_BACK);
    navigate('Home');
  };
  return (
    <ButtonOutlined fullWidth title="CONTINUE SHOPPING" onPress={leave} style={styles.button} />
  );
}

const styles = StyleSheet.create({ button: { height: 50 } });
