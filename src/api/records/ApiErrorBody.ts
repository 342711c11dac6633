/** The body of a failed answer. The app's own failures have the same shape. */
export interface ApiErrorBody {
  name?: string;
  detail?: string;
  /** The status of the answer, repeated inside the body. */
  status?: number;
  title?: string;
  code?: string;
  message?: string;
}
