import { Component, Fragment, type ReactNode } from 'react';

interface State {
  /** Kept for an error view that was never needed: the content is always drawn again. */
  hasError: boolean;
  broken: boolean;
  attempt: number;
}

/** When drawing fails, everything below is built anew a moment later, from its first page. */
export class ErrorBoundary extends Component<{ children: ReactNode }, State> {
  override state: State = { hasError: false, broken: false, attempt: 0 };
  private timer?: ReturnType<typeof setTimeout>;

  static getDerivedStateFromError(): Partial<State> {
    return { broken: true };
  }

  override componentDidCatch(): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(
      () => this.setState(({ attempt }) => ({ hasError: false, broken: false, attempt: attempt + 1 })),
      100,
    );
  }

  override componentWillUnmount(): void {
    clearTimeout(this.timer);
  }

  override render(): ReactNode {
    return this.state.broken ? null : <Fragment key={this.state.attempt}>{this.props.children}</Fragment>;
  }
}
