/** The body of an error response. The app's own failures have the same shape. */
export interface ApiErrorBody {
  name?: string;
  detail?: string;
  /** The status of the response, repeated in the body. */
  status?: number;
  title?: string;
  code?: string;
  message?: string;
}
