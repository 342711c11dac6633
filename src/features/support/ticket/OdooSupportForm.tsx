import { StyleSheet, View } from 'react-native';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { FormInput } from '@/ui/FormInput';
import { LoadingModal } from '@/ui/LoadingModal';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Select } from '@/ui/Select';
import { EMAIL, NAME } from '@/ui/ValidationPatterns';
import { MAX_ATTACHMENTS } from './attachments';
import { HelpDeskLinks } from './HelpDeskLinks';
import { MediaItem } from './MediaItem';
import { OrderField } from './OrderField';
import { QuestionNotice } from './QuestionNotice';
import type { SupportFormLink, SupportFormQuestion } from './SupportFormConfig';
import { useTicketForm } from './useTicketForm';

const REQUIRED = { required: true };
const EMAIL_RULES = { required: true, pattern: EMAIL };
const NAME_RULES = { pattern: NAME };

interface Props {
  supportFormQuestions: SupportFormQuestion[];
  supportFormLinks: SupportFormLink[];
  onSuccess: () => void;
}

/** The form for a ticket of the help desk. */
export function OdooSupportForm({ supportFormQuestions, supportFormLinks, onSuccess }: Props) {
  const dispatch = useAppDispatch();
  const form = useTicketForm(onSuccess);
  const { control, isCustomer, question, orders, attachments, isSending, outcome } = form;
  const canSend = question?.createTicket !== false;
  const notice = (isCustomer && question?.descriptionForUser) || question?.description;

  const attach = () => {
    if (isCustomer) void attachments.add();
    else dispatch(showTimeoutAlert({ type: 'warning', message: 'Please log in to attach files' }));
  };
  return (
    <View>
      <HelpDeskLinks links={supportFormLinks} isCustomer={isCustomer} />
      <FormInput
        control={control}
        name="email"
        placeholder="Email"
        // An account's own address can't be corrected here, so accept it as it is.
        rules={form.hasOwnEmail ? undefined : EMAIL_RULES}
        editable={!form.hasOwnEmail}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="email"
        textContentType="emailAddress"
      />
      <FormInput
        control={control}
        name="name"
        placeholder="Name"
        rules={NAME_RULES}
        autoCorrect={false}
      />
      <Select
        control={control}
        name="ticketFields"
        placeholder="Question type"
        rules={REQUIRED}
        data={supportFormQuestions}
        onValueChange={form.forgetFailure}
      />
      {notice && <QuestionNotice html={notice} />}
      {question?.isTypeOrder && (
        <OrderField control={control} isCustomer={isCustomer} orders={orders} />
      )}
      {canSend && (
        <FormInput
          multiline
          shouldUnregister
          control={control}
          name="description"
          placeholder="Comment"
          rules={REQUIRED}
          numberOfLines={3}
          style={styles.comment}
        />
      )}
      {attachments.files.length > 0 && (
        <View style={styles.files}>
          {attachments.files.map((file) => (
            <MediaItem key={file.storedName} asset={file} onDelete={attachments.remove} />
          ))}
        </View>
      )}
      {attachments.isPicking && <LoadingSpinner />}
      {outcome.failure && <AlertMessage type="error" message={outcome.failure} />}
      {canSend && (
        <View style={styles.buttons}>
          {attachments.files.length < MAX_ATTACHMENTS && (
            <ButtonOutlined
              title="ATTACH FILES"
              icon="attach"
              disabled={attachments.isPicking}
              onPress={attach}
              style={styles.button}
            />
          )}
          <ButtonSolid
            title="SUBMIT TICKET"
            loading={isSending}
            disabled={orders.isLoading || attachments.isPicking}
            onPress={() => void form.submit()}
            style={styles.button}
          />
        </View>
      )}
      {outcome.isSent && (
        <AlertMessage
          type="success"
          message="Thank you for your feedback. Your ticket was created successfully."
        />
      )}
      <LoadingModal
        loading={isSending}
        message={form.progress?.message}
        subtitle="Please don't close the application and don't leave the page"
        onCancel={form.progress?.canCancel === false ? undefined : form.cancel}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  comment: { minHeight: 80 },
  files: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 15 },
  buttons: { flexDirection: 'row', gap: 10, marginTop: 10 },
  button: { flex: 1 },
});
