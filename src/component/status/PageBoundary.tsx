import { Component, Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { themeVars } from '~/theme/theme';
import { NavBar } from '../bars/NavBar';
import { RequestStatusView } from './RequestStatusView';

interface PageBoundaryProps {
  title?: string;
  /** Nothing to go back to: the first page, and those of the home page's bar. */
  isFirst?: boolean;
  children: ReactNode;
}

/** Around each page: one that can't be drawn says so in its own place and can be tried again; all others stay as they are. */
export class PageBoundary extends Component<PageBoundaryProps> {
  override state = { isBroken: false, attempt: 0 };
  static getDerivedStateFromError = () => ({ isBroken: true });

  private retry = () => this.setState({ isBroken: false, attempt: this.state.attempt + 1 });

  override render(): ReactNode {
    const { title, isFirst, children } = this.props;
    if (!this.state.isBroken) return <Fragment key={this.state.attempt}>{children}</Fragment>;
    return (
      <View style={styles.page}>
        <NavBar title={title} showBackButton={!isFirst} />
        <RequestStatusView status="fail" onReload={this.retry} />
      </View>
    );
  }
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill } });
