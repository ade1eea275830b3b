import { Component, type ReactNode } from 'react';

import { log } from '@/core/logging/log';

/** A part of the page that breaks is missing; the others stay. */
export class PartBoundary extends Component<{ name: string; children: ReactNode }, { broken: boolean }> {
  state = { broken: false };

  static getDerivedStateFromError = () => ({ broken: true });

  componentDidCatch(error: Error) {
    log.error(`${this.props.name} broke`, error);
  }

  render() {
    return this.state.broken ? null : this.props.children;
  }
}
