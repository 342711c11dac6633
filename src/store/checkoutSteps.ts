/** The checkout's steps by number, and back from a number to the step's name. */
export enum CHECKOUT_STEPS {
  CART,
  AUTHORIZATION,
  DELIVERY,
  REVIEW,
  PAYMENT,
}
