import { useEffect, useState } from 'react';
import { View, type ViewProps } from 'react-native';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { OdooSupportForm } from './ticket/OdooSupportForm';
import { loadSupportFormConfig, type SupportFormConfig } from './ticket/SupportFormConfig';

interface Props extends ViewProps {
  /** A ticket was sent, or what keeps it from being sent is to be seen: show the form's beginning. */
  onSuccess: () => void;
}

/** Lets the customer write to the help desk, as far as the marketplace has set what about. */
export function SupportForm({ onSuccess, ...props }: Props) {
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
          supportFormQuestions={config.questions}
          supportFormLinks={config.links}
          onSuccess={onSuccess}
        />
      )}
    </View>
  );
}
