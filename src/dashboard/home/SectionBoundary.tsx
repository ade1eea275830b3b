/*
 * Catches errors thrown while its children render: React first has the state set to broken, which
 * empties the place, and then the error is logged under the section's name.
 */
import { Component, type ReactNode } from 'react';

import { log } from '@/core/logging/log';

/** A section that breaks is missing; the others stay. */
export class SectionBoundary extends Component<{ name: string; children: ReactNode }, { broken: boolean }> {
  /**
   * Nothing sets this back, so a broken section stays away until the boundary is mounted anew.
   */
  state = { broken: false };

  static getDerivedStateFromError = () => ({ broken: true });

  componentDidCatch(error: Error) {
    log.error(`The section "${this.props.name}" of the resident home broke`, error);
  }

  render() {
    return this.state.broken ? null : this.props.children;
  }
}
