import type { Permission } from '@/core/access/allows';
import type { LinkedResident } from '@/core/records/residents';
import type { HomeSection } from '@/core/residents/homeSection';

import { ProfileCard } from './profile/ProfileCard';

/** Whom the home shows, and who looks at it. */
export interface HomeView {
  resident: LinkedResident;
  staff: boolean;
  /** The resident's TV runs in a mode in which nobody there answers. */
  passive: boolean;
}

export interface HomeEntry {
  name: string;
  Section: HomeSection;
  gate?: (view: HomeView) => Permission;
}

/** A section of its own, or the rows of one card. */
export type HomePlace = HomeEntry | { name: string; rows: readonly HomeEntry[] };

/** The home from top to bottom. Each section is complete: an area adds its own here with one line. */
export const homeSections: readonly HomePlace[] = [{ name: 'profile', Section: ProfileCard }];
