import type { ErrorMonitor, MonitorSpan, SpanOptions } from './errorMonitor';
import { recorder } from './recorder.web';

function startSpan(options: SpanOptions): MonitorSpan {
  recorder.record('errorMonitor', 'startSpan', options);
  return { end: (status) => recorder.record('errorMonitor', 'endSpan', options.name, status) };
}

export const errorMonitor: ErrorMonitor = {
  initialize: (options) => recorder.record('errorMonitor', 'initialize', options),
  wrap: (Root) => Root,
  registerNavigation: () => undefined,

  setUser: (user) => recorder.record('errorMonitor', 'setUser', user),
  captureMessage: (message, facts) =>
    recorder.record('errorMonitor', 'captureMessage', message, facts),
  captureException: (error, facts) =>
    recorder.record('errorMonitor', 'captureException', error, facts),
  addBreadcrumb: (breadcrumb) => recorder.record('errorMonitor', 'addBreadcrumb', breadcrumb),

  startSpan,
  // As if a span were always active.
  startChildSpan: startSpan,
};
