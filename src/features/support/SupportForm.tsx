import { useEffect, useState } from 'react';
import { View, type ViewProps } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { OdooSupportForm } from './ticket/OdooSupportForm';
import { loadSupportFormConfig, type SupportFormConfig } from './ticket/SupportFormConfig';

interface Props extends ViewProps {
  /** A ticket was sent, or what keeps it from being sent is to be seen: show the form's beginning. */
  onSuccess: () => void;
}

/** Counts the customers who have left while the form was open. */
function useDepartures(): number {
  const customerId = useAppSelector(selectUserProfile)?.id;
  const [known, setKnown] = useState({ customerId, departures: 0 });
  if (customerId !== known.customerId) {
    const hasLeft = known.customerId !== undefined;
    setKnown({ customerId, departures: known.departures + Number(hasLeft) });
  }
  return known.departures;
}

/** Lets the customer write to the help desk, as far as the marketplace has set what about. */
export function SupportForm({ onSuccess, ...props }: Props) {
  const departures = useDepartures();
  const [config, setConfig] = useState<SupportFormConfig>();
  useEffect(() => {
    let isWanted = true;
    void loadSupportFormConfig().then((loaded) => isWanted && setConfig(loaded));
    return () => {
      isWanted = false;
    };
  }, []);

  return (
    <View {...props}>
      {!config && <LoadingPlaceholder height={324} />}
      {config && config.questions.length > 0 && (
        <OdooSupportForm
          // What one customer has written and attached isn’t for the next.
          key={departures}
          supportFormQuestions={config.questions}
          supportFormLinks={config.links}
          onSuccess={onSuccess}
        />
      )}
    </View>
  );
}
