import { useEffect, useState } from 'react';
import { View, type ViewProps } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { OdooSupportForm } from './ticket/OdooSupportForm';
import { loadSupportFormConfig, type SupportFormConfig } from './ticket/SupportFormConfig';

interface Props extends ViewProps {
  /** Called when a ticket was sent, but also when the form has errors: scroll to the start of the form. */
  onSuccess: () => void;
}

/** Counts the sign-outs while the form is open. */
function useSignOutCount(): number {
  const customerId = useAppSelector(selectUserProfile)?.id;
  const [last, setLast] = useState({ customerId, signOuts: 0 });
  if (customerId !== last.customerId) {
    const hasSignedOut = last.customerId !== undefined;
    setLast({ customerId, signOuts: last.signOuts + Number(hasSignedOut) });
  }
  return last.signOuts;
}

/** The form to write to the help desk. Hidden if the remote configuration contains no question types. */
export function SupportForm({ onSuccess, ...props }: Props) {
  const signOuts = useSignOutCount();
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
          // Reset the form after a sign-out: the next customer must not see what was written and attached.
          key={signOuts}
          supportFormQuestions={config.questions}
          supportFormLinks={config.links}
          onSuccess={onSuccess}
        />
      )}
    </View>
  );
}
