import { useRef, type ComponentRef } from 'react';
import { StyleSheet } from 'react-native';
import type { KeyboardAwareScrollView } from '@/platform/KeyboardAwareScrollView';
import { FormScrollView } from '@/ui/FormScrollView';
import { ContactsInfo } from './contacts/ContactsInfo';
import { SupportForm } from './SupportForm';

/** Every way in which a customer can ask for help. */
export function ContactsPage() {
  const page = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null);
  return (
    <FormScrollView ref={page} bounces={false} contentContainerStyle={styles.content}>
      <SupportForm onSuccess={() => page.current?.scrollTo({ y: 0 })} />
      <ContactsInfo />
    </FormScrollView>
  );
}

const styles = StyleSheet.create({ content: { gap: 30 } });
