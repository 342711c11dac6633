/*
 * Records the course of a category detection as breadcrumbs and spans. A press on a button opens
 * the flow span, which is kept in a module variable and so shared by all callers. Selecting a
 * photo and predicting get shorter child spans. The flow stays open until an error is logged, the
 * results are applied through `logUseResults` or the next session starts.
 */
import { deviceInfo } from '@/platform/deviceInfo';
import { errorMonitor, type MonitorSpan, type SpanOptions } from '@/platform/errorMonitor';
import { logDetectionError, logPermissionDenied } from '@/ui/photo/photoLog';

/** What the category detector writes into the error monitor. */

export const CATEGORY_DETECTOR = 'CategoryDetector';

export type DetectorSource = 'modal' | 'tabs';

const log = (message: string, data?: Record<string, unknown>) =>
  errorMonitor.addBreadcrumb({ category: CATEGORY_DETECTOR, message, level: 'info', data });

/**
 * May give no span, which is why the callers end it with `?.`.
 */
const startSpan = (name: string, operation: string, attributes?: SpanOptions['attributes']) =>
  errorMonitor.startChildSpan({ name, operation, attributes });

/** The span of the current detection, which starts with the press on a button. There is at most one. */
let flow: MonitorSpan | undefined;

/**
 * Clearing the variable makes a second call harmless. A failed request is logged twice, in
 * `predictCategory` and in the hook: the first call ends the flow with the error status, the
 * second finds none.
 */
function endFlow(status?: 'ok' | 'internal_error'): void {
  flow?.end(status);
  flow = undefined;
}

export const logCategoryDetectorInit = (source: DetectorSource) =>
  log('Feature initialized', {
    platform: 'android',
    version: deviceInfo.androidApiLevel ?? deviceInfo.systemVersion,
    source,
  });

/**
 * A flow left over from an earlier press is ended first, without a status; otherwise it would be
 * overwritten and never end.
 */
export function startDetectionSession(source: DetectorSource): void {
  endFlow();
  flow = errorMonitor.startSpan({
    name: 'category-detection-flow',
    operation: 'ui.action',
    attributes: { feature: CATEGORY_DETECTOR, source },
  });
}

export function logPhotoSelection(source: string, sizeMb: string): void {
  // Ended at once, so this span marks the selection and doesn't measure how long it took.
  startSpan(`Select photo from ${source}`, 'file.selection', { sizeMb })?.end();
  log(`Photo selected from ${source}`, { sizeMb });
}

/** Returns a span. The function that logs the outcome ends it. */
export function logDetectionStart(): MonitorSpan | null {
  const span = startSpan('Predict category from image', 'api.predict');
  log('Category detection started');
  return span;
}

export function logDetectionSuccess(
  result: string,
  confidence: number,
  span: MonitorSpan | null,
): void {
  span?.end();
  log('Category detection success', { result, confidence });
}

/**
 * For a reply that names no category. The prediction's span gets an error status, but the flow
 * stays open, unlike after a thrown error.
 */
export function logDetectionFailure(
  reason: string,
  data: Record<string, unknown>,
  span: MonitorSpan | null,
): void {
  span?.end('internal_error');
  errorMonitor.addBreadcrumb({
    category: CATEGORY_DETECTOR,
    message: `Category detection failure: ${reason}`,
    level: 'warning',
    data,
  });
}

/**
 * The span is left out where the caller has none at hand, as in `predictCategory`, whose caller
 * holds it.
 */
export function logDetectionErrorWithFeature(error: unknown, span?: MonitorSpan | null): void {
  span?.end('internal_error');
  logDetectionError(CATEGORY_DETECTOR, error);
  endFlow('internal_error');
}

export const logPermissionDeniedWithFeature = (permission: 'camera' | 'photo_library') =>
  logPermissionDenied(CATEGORY_DETECTOR, permission);

export function logUseResults(result: string): void {
  log('User applied detection results', { result });
  endFlow('ok');
}

export const logSearchByPhotoClick = () => log('SEARCH BY PHOTO button clicked');
