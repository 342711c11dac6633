/** Longer than a sheet takes to close: a screen that opens too early would otherwise be gone by then. */
const VISIT_MS = 600;
const PHOTO = { width: 4000, height: 3000, mime: 'image/jpeg', size: 3_000_000 };

/** The codes of Razorpay's SDKs for a payment that the customer has cancelled. */
const CANCELLED = { android: 0, ios: 2 };

/**
 * Mocks the native modules that cover the app with a screen of their own: the photo picker and Razorpay's
 * sheet. `answers` says what the customer does there.
 */
export function createSystemScreens({ answers, windows, send, emit, isIphone }) {
  async function visit(name) {
    const close = windows.openScreen(name);
    await answers.beforeChoosing();
    do await new Promise((resolve) => setTimeout(resolve, VISIT_MS));
    while (windows.isScreenCovered());
    close();
  }

  async function pickPhoto() {
    await visit('the photo picker');
    const { photo: filename } = answers;
    return { ...PHOTO, path: `${isIphone ? '' : 'file://'}/cache/${filename}`, filename };
  }

  async function pay({ order_id: orderId }) {
    if (answers.payment === 'cancel') {
      await visit('Razorpay’s sheet');
      const code = isIphone ? CANCELLED.ios : CANCELLED.android;
      emit('Razorpay::PAYMENT_ERROR', { code, description: 'Payment cancelled' });
      return;
    }
    const id = `pay_paid_${orderId}`;
    const headers = { 'Content-Type': 'application/json' };
    const body = JSON.stringify({ id, isPending: false });
    // Razorpay reports the result as soon as its sheet closes, so pay first.
    await send(`/payments/${orderId}`, { method: 'POST', headers, body });
    await visit('Razorpay’s sheet');
    emit('Razorpay::PAYMENT_SUCCESS', { razorpay_payment_id: id });
  }

  return {
    RNCImageCropPicker: { openPicker: pickPhoto, openCropper: pickPhoto },
    RNRazorpayCheckout: { open: pay },
  };
}
