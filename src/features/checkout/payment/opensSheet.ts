/** Whether she pays in the provider's own sheet. All others settle a payment as soon as it starts. */
export const opensSheet = (providerId: string) =>
  providerId.includes('razorpay') || providerId.includes('paytm');
