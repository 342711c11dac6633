/*
 * Holds the values, attachments and sending state of a support ticket. A profile fills in the
 * email and name, the chosen question decides whether orders are loaded, and `submit` trims the
 * texts before the form is validated and `send` gets the values. Each run of `send` has its own
 * `AbortController`, kept in `attempt`, which tells the current run from earlier ones.
 */
import { useEffect, useRef, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { Keyboard } from 'react-native';
import type { CustomerProfile } from '@/api/records/customer';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { sendTicket, type TicketOutcome, type TicketProgress } from './sendTicket';
import type { TicketValues } from './TicketValues';
import { useAttachments } from './useAttachments';
import { useTicketOrders } from './useTicketOrders';

const EMPTY: TicketValues = { email: '', name: '', ticketFields: null, description: '' };

const NOTHING_SENT: TicketOutcome = { isSent: false };

/**
 * Empty unless both parts are known: a first name alone gives no name.
 */
const toFullName = ({ first_name, last_name }: Partial<CustomerProfile>) =>
  first_name && last_name ? `${first_name} ${last_name}` : '';

/** The state of the ticket form, and the functions to send a ticket. */
export function useTicketForm(onSuccess: () => void) {
  const dispatch = useAppDispatch();
  const profile = useAppSelector(selectUserProfile);
  const isCustomer = Boolean(profile);
  const ownEmail = profile?.email ?? '';
  const ownName = toFullName(profile ?? {});

  const form = useForm<TicketValues>({ defaultValues: EMPTY, shouldFocusError: false });
  const { control, getFieldState, getValues, handleSubmit, reset, setValue } = form;
  const question = useWatch({ control, name: 'ticketFields' });
  const orders = useTicketOrders(isCustomer && question?.isTypeOrder === true);
  const attachments = useAttachments();
  const [isSending, setIsSending] = useState(false);
  const [progress, setProgress] = useState<TicketProgress>();
  const attempt = useRef<AbortController>(undefined);
  const [outcome, setOutcome] = useState<TicketOutcome>(NOTHING_SENT);

  // The customer may sign in or out while the form is open. A typed name stays.
  useEffect(() => {
    // Without `shouldDirty` these values don't count as typed, so a later profile can still
    // replace the name. Only a customer's values are validated right away, not the blank fields of
    // a guest.
    setValue('email', ownEmail, { shouldValidate: isCustomer });
    if (!getFieldState('name').isDirty) setValue('name', ownName, { shouldValidate: isCustomer });
  }, [isCustomer, ownEmail, ownName, getFieldState, setValue]);

  const send = async ({ email, name, ticketFields, orderNumber, description }: TicketValues) => {
    if (!ticketFields || (ticketFields.isTypeOrder && !orderNumber)) return;
    Keyboard.dismiss();
    setOutcome(NOTHING_SENT);
    setProgress(undefined);
    setIsSending(true);
    const current = new AbortController();
    attempt.current = current;
    const result = await dispatch(
      sendTicket({
        ticket: {
          email,
          name,
          questionType: ticketFields.type,
          comment: description ?? '',
          orderNumber: orderNumber?.value,
        },
        attachments: attachments.files,
        ticketKey: attachments.ticketKey,
        onProgress(next) {
          // The uploads of an attempt may go on after it has failed.
          if (attempt.current === current) setProgress(next);
        },
        signal: current.signal,
      }),
    );
    // `cancel` has already ended the sending state, and a newer attempt may be running, which this
    // result must not disturb.
    if (current.signal.aborted) return;
    setIsSending(false);
    setOutcome(result);
    if (!result.isSent) return;
    attachments.clear();
    // The email and name just used become the defaults for the next ticket.
    reset({ ...EMPTY, email, name });
    onSuccess();
  };

  return {
    control,
    hasOwnEmail: ownEmail !== '',
    isCustomer,
    question,
    orders,
    attachments,
    isSending,
    progress,
    cancel() {
      // Running uploads go on: `sendTicket` checks the signal after they end, and then sends no
      // ticket.
      attempt.current?.abort();
      setIsSending(false);
    },
    outcome,
    forgetFailure: () => setOutcome(({ isSent }) => ({ isSent })),
    async submit() {
      // Trimming comes first so that validation and `send` see the same text: ' Ann ' becomes
      // 'Ann', and a text of mere spaces becomes empty.
      for (const name of ['email', 'name', 'description'] as const) {
        const text = getValues(name);
        if (text) setValue(name, text.trim(), { shouldValidate: true });
      }
      await handleSubmit(send, onSuccess)();
    },
  };
}
