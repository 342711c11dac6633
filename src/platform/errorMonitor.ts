import * as Sentry from '@sentry/react-native';
import type { ComponentType } from 'react';

export type Severity = 'error' | 'warning' | 'info';

export interface ErrorMonitorOptions {
  dsn: string;
  environment: string;
  /** The shares of errors and of traces that are sent, from 0 to 1. */
  errorSampleRate: number;
  tracesSampleRate: number;
}

/** What a report carries besides its message or error. */
export interface ReportFacts {
  level?: Severity;
  tags?: Record<string, string>;
  /** Named groups of details. */
  contexts?: Record<string, Record<string, unknown>>;
  /** Reports of the same fingerprint count as one problem. */
  fingerprint?: string[];
}

export interface MonitorBreadcrumb {
  category: string;
  message: string;
  level: Severity;
  data?: Record<string, unknown>;
}

export interface SpanOptions {
  name: string;
  operation: string;
  attributes?: Record<string, string | number | boolean>;
}

export interface MonitorSpan {
  end(status?: 'ok' | 'internal_error'): void;
}

/** Sentry. */
export interface ErrorMonitor {
  initialize(options: ErrorMonitorOptions): void;
  /** Records touches as breadcrumbs, and measures how long the app takes to start. */
  wrap<Props extends Record<string, unknown>>(Root: ComponentType<Props>): ComponentType<Props>;
  /** Lets screen changes show in traces. Takes the reference to the navigation container. */
  registerNavigation(container: unknown): void;

  setUser(user: { id: string; email: string } | null): void;
  captureMessage(message: string, facts?: ReportFacts): void;
  captureException(error: unknown, facts?: ReportFacts): void;
  addBreadcrumb(breadcrumb: MonitorBreadcrumb): void;

  /** Starts a span on its own. It doesn't become the active one. */
  startSpan(options: SpanOptions): MonitorSpan;
  /** Starts a span below the active one; null when none is active. */
  startChildSpan(options: SpanOptions): MonitorSpan | null;
}

/** Cuts the queries off all URLs: Sentry records every request, and a query may contain a token. */
function withoutQueries<Value>(data: Record<string, Value>): Record<string, Value | string> {
  const kept = Object.entries(data).filter(([name]) => !/^http\.(query|fragment)$/.test(name));
  return Object.fromEntries(
    kept.map(([name, value]) => {
      const isUrl = typeof value === 'string' && name.endsWith('url');
      return [name, isUrl ? value.replace(/[?#].*/, '') : value];
    }),
  );
}

const STATUS_CODES = { ok: 1, internal_error: 2 } as const;

const navigation = Sentry.reactNavigationIntegration({ enableTimeToInitialDisplay: true });

function startSpan({ name, operation, attributes }: SpanOptions): MonitorSpan {
  const span = Sentry.startInactiveSpan({ name, op: operation, attributes });
  return {
    end(status) {
      if (status) span.setStatus({ code: STATUS_CODES[status], message: status });
      span.end();
    },
  };
}

export const errorMonitor: ErrorMonitor = {
  initialize: ({ dsn, environment, errorSampleRate, tracesSampleRate }) =>
    Sentry.init({
      dsn,
      environment,
      sampleRate: errorSampleRate,
      tracesSampleRate,
      enableLogs: false,
      sendDefaultPii: false,
      integrations: [navigation],
      beforeBreadcrumb: (breadcrumb) => ({
        ...breadcrumb,
        data: breadcrumb.data && withoutQueries(breadcrumb.data),
      }),
      beforeSendSpan: (span) => ({ ...span, data: withoutQueries(span.data) }),
    }),
  wrap: (Root) => Sentry.wrap(Root),
  registerNavigation: (container) => navigation.registerNavigationContainer(container),

  setUser: (user) => Sentry.setUser(user),
  captureMessage(message, facts) {
    Sentry.captureMessage(message, facts);
  },
  captureException(error, facts) {
    Sentry.captureException(error, facts);
  },
  addBreadcrumb: (breadcrumb) => Sentry.addBreadcrumb(breadcrumb),

  startSpan,
  startChildSpan: (options) => (Sentry.getActiveSpan() ? startSpan(options) : null),
};
