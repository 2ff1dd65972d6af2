import { Component, type ReactNode } from 'react';
import { logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';

interface Props {
  children: ReactNode;
  /** Takes the place of what can't be drawn; `retry` draws it anew. */
  renderFailed: (retry: () => void) => ReactNode;
}

/** What can't be drawn, for one odd record, takes nothing else with it. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch(error: Error) {
    coreHost().dispatch(logError({ event: 'ErrorBoundary: error', error }));
  }

  retry = () => this.setState({ hasFailed: false });

  render() {
    return this.state.hasFailed ? this.props.renderFailed(this.retry) : this.props.children;
  }
}
