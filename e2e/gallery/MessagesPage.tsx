/*
 * Shows messages in three forms: fixed in the page, as HTML with a link, and as toasts. The toasts
 * go through the store, so the page works only inside its Provider, which Gallery supplies.
 */
import { useState } from 'react';
import { showTimeoutAlert, type TimeoutAlertParams } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { HtmlText } from '@/ui/HtmlText';
import { Text } from '@/ui/Text';
import { Example } from './Example';

/**
 * Long enough to show how a message wraps, also next to a close button.
 */
const LONG_MESSAGE =
  'We are processing your payments, please wait for email with payment confirmation';

/**
 * Covers a paragraph, bold text, a list, an escaped ampersand and a link in one sample.
 */
const MARKUP =
  '<p>The <b>platform fee</b> covers:</p><ul><li>Return facility</li><li>Secure payment &amp; support</li></ul>' +
  '<a href="/knowledge?article=174">Find out more</a>';

export function MessagesPage() {
  const dispatch = useAppDispatch();
  // The pressed link's address is shown as a status text instead of being opened, so a test can
  // read it.
  const [link, setLink] = useState('');
  // Returns a handler, so the toast is dispatched on the press and not while rendering.
  const show = (toast: TimeoutAlertParams) => () => dispatch(showTimeoutAlert(toast));
  return (
    <>
      <Example title="AlertMessage">
        <AlertMessage type="success" message="Your profile was saved" />
        <AlertMessage type="warning" message="Please log in to attach files" />
        <AlertMessage type="error" message={LONG_MESSAGE} />
        <AlertMessage type="processing" message={LONG_MESSAGE} />
        <AlertMessage type="default" message="Nothing to pay" />
        <AlertMessage message="Without a type" />
        <AlertMessage type="warning" close message={LONG_MESSAGE} />
      </Example>
      <Example title="HtmlText">
        <HtmlText html={MARKUP} onLinkPress={setLink} />
        <Text role="status">{link}</Text>
      </Example>
      <Example title="Toast">
        <ButtonSolid
          title="SUCCESS"
          onPress={show({ type: 'success', message: 'Product was added to the cart' })}
        />
        <ButtonSolid title="WARNING" onPress={show({ type: 'warning', message: LONG_MESSAGE })} />
        <ButtonSolid
          title="ERROR ABOVE BUTTONS"
          onPress={show({ type: 'error', message: 'This PIN is unknown', buttons: true })}
        />
      </Example>
    </>
  );
}
