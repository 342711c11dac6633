import { StyleSheet } from 'react-native';
import { AlertMessage } from '@/ui/AlertMessage';
import { colors } from '@/ui/colors';
import { Text } from '@/ui/Text';
import { useSelfShipLabel } from '../label/useSelfShipLabel';
import { ReturnPolicyLink } from '../prepared/ReturnPolicyLink';
import { CreatedReturn } from './CreatedReturn';
import type { CreatedReturnSummary } from './CreatedReturnSummary';

export function CreatedReturns({ results }: { results: CreatedReturnSummary[] }) {
  const { downloadingId, onDownloadSelfShipLabel } = useSelfShipLabel();
  return (
    <>
      <AlertMessage
        type="success"
        message="You’ve sent the return request successfully. Now you can check the return status at the order page (tab “Returns“)"
      />
      {results.map((created, index) => (
        <CreatedReturn
          key={created.id}
          created={created}
          number={index + 1}
          downloadingId={downloadingId}
          onDownloadSelfShipLabel={(id) => void onDownloadSelfShipLabel(id)}
        />
      ))}
      <Text style={styles.text}>
        Read our <ReturnPolicyLink /> to know more about returns, refunds, and shipping
        compensation.
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
});
