import { errorMonitor, type MonitorSpan } from '@/platform/errorMonitor';

/** What photo features write into the error monitor, each under its own name. */

export const FEATURE_NAME_COMMON = 'SearchFeatureCommon';

export const logPermissionDenied = (category: string, permission: string): void =>
  errorMonitor.addBreadcrumb({
    category,
    message: `${permission} permission denied`,
    level: 'warning',
  });

export function logDetectionError(category: string, error: unknown): void {
  errorMonitor.addBreadcrumb({
    category,
    message: 'Detection error (exception)',
    level: 'error',
  });
  errorMonitor.captureException(error, { tags: { feature: category } });
}

/** Gives the span that `logCameraModalClose` ends. */
export function logCameraModalOpen(category: string): MonitorSpan | null {
  const span = errorMonitor.startChildSpan({ name: 'Camera modal open', operation: 'ui.modal' });
  errorMonitor.addBreadcrumb({ category, message: 'Camera modal opened', level: 'info' });
  return span;
}

export function logCameraModalClose(category: string, span?: MonitorSpan | null): void {
  span?.end();
  errorMonitor.addBreadcrumb({ category, message: 'Camera modal closed', level: 'info' });
}
