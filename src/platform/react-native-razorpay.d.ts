/** The package writes its types down, but not where the compiler looks for them. */
declare module 'react-native-razorpay' {
  const RazorpayCheckout: {
    open(options: object): Promise<{ payment_id?: string; razorpay_payment_id?: string }>;
  };
  export default RazorpayCheckout;
}
