import { Children, Component, type ReactNode } from 'react';
import { MINUTE_MS } from '@/foundation/clock/units';

/** Draws each child by itself: one that fails is left out for a minute, and the others and the screens go on. */
export function Guarded({ children }: { children: ReactNode }) {
  return Children.map(children, (child) => child && <Guard>{child}</Guard>);
}

class Guard extends Component<{ children: ReactNode }, { failed: boolean }> {
  override state = { failed: false };
  private retry?: ReturnType<typeof setTimeout>;

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(failure: unknown) {
    // oxlint-disable-next-line no-console -- there is nobody else to tell
    console.error('Layer crashed', failure);
    this.retry = setTimeout(() => this.setState({ failed: false }), MINUTE_MS);
  }

  override componentWillUnmount() {
    clearTimeout(this.retry);
  }

  override render() {
    return this.state.failed ? null : this.props.children;
  }
}
