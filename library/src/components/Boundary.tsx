import { Component, type ReactNode } from 'react';
import { report } from '../platform/failures';
import { onSecondTry } from '../platform/secondTry';

interface Props {
  /** Stands in the place of what broke. */
  fallback?: ReactNode;
  children: ReactNode;
}

/** What breaks inside leaves the rest of the app standing. It gets a second try, and one with all that is new. */
export class Boundary extends Component<Props, { isBroken: boolean }> {
  state = { isBroken: false };
  private giveUp?: () => void;

  static getDerivedStateFromError = () => ({ isBroken: true });

  private readonly drawAgain = () => this.setState({ isBroken: false });

  componentDidCatch(failure: unknown) {
    report(failure);
    this.giveUp = onSecondTry(this.drawAgain);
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
