/*
 * Keeps one flag that decides between the children and a failure message. A render error raises it
 * and is reported to both monitoring services; the button lowers it again.
 */
import { Component, type ReactNode } from 'react';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { Messages } from '@/config/Messages';
import { errorMonitor } from '@/platform/errorMonitor';
import { FailureView } from './FailureView';

interface State {
  hasFailed: boolean;
}

/** Reports a render error of its children, and shows a message instead of a blank screen. */
export class ErrorBoundary extends Component<{ children: ReactNode }, State> {
  override state: State = { hasFailed: false };

  /**
   * Runs while React is rendering, so it only returns state; reporting waits for
   * `componentDidCatch`.
   */
  static getDerivedStateFromError(): State {
    return { hasFailed: true };
  }

  override componentDidCatch(error: Error) {
    errorMonitor.captureException(error);
    CrashlyticsService.recordError(error, 'drawing');
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    // The children mount afresh, without their former state. If they throw again, the message
    // returns.
    const retry = () => this.setState({ hasFailed: false });
    return <FailureView message={Messages.requestError} onRetry={retry} />;
  }
}
