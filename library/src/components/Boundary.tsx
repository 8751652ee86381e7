import { Component, type ReactNode } from 'react';
import { report } from '../platform/failures';
import { onRetry } from '../platform/retry';

interface Props {
  /** Rendered in place of children that have thrown. */
  fallback?: ReactNode;
  children: ReactNode;
}

/** An error boundary. It renders its children again on a retry, and when they change. */
export class Boundary extends Component<Props, { isBroken: boolean }> {
  state = { isBroken: false };
  private giveUp?: () => void;

  static getDerivedStateFromError = () => ({ isBroken: true });

  private readonly drawAgain = () => this.setState({ isBroken: false });

  componentDidCatch(failure: unknown) {
    report(failure);
    this.giveUp = onRetry(this.drawAgain);
  }

  componentDidUpdate(before: Props, { isBroken: wasBroken }: { isBroken: boolean }) {
    if (wasBroken && this.state.isBroken && before.children !== this.props.children) this.drawAgain();
  }

  componentWillUnmount() {
    this.giveUp?.();
  }

  render() {
    return this.state.isBroken ? this.props.fallback : this.props.children;
  }
}
