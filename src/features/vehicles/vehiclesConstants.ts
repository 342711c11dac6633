/** The most cars that a customer's garage holds. */
export const GARAGE_CARS_MAX = 10;
