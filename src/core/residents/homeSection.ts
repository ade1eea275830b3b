import type { ComponentType } from 'react';

import type { Id } from '@/core/records/common';

/**
 * What the resident home hands to each of its sections. A section does its own loading, events, errors and dialogs, and
 * reads the rest (resident, rooms, boxes) from the store. A part that is not allowed or has nothing to say draws nothing.
 */
export interface HomeSectionProps {
  residentId: Id;
  /** The user works for the community. */
  staff: boolean;
  /** Rises when the home wants everything loaded anew: pulled down, or back after a lost connection. */
  refresh: number;
}

export type HomeSection = ComponentType<HomeSectionProps>;
