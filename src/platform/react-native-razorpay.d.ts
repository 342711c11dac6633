/** The package has types only for its native module, not for what it exports. */
declare module 'react-native-razorpay' {
  const RazorpayCheckout: {
    open(options: object): Promise<{ payment_id?: string; razorpay_payment_id?: string }>;
  };
  export default RazorpayCheckout;
}
