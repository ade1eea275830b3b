import { mapleCourt } from './mapleCourt';
import { roads } from './roads';

export const scenarios = { roads, 'maple-court': mapleCourt };

export type ScenarioName = keyof typeof scenarios;

/** Who can sign in, for the notice at the start. */
export const signIns: Record<ScenarioName, string[]> = {
  roads: [
    'staff@example.com   administrator of Maple Court',
    'family@example.com or 202-555-0147   daughter of Ann Lee',
    'new@example.com   first sign-in, owner of the link to Ann Lee',
  ],
  'maple-court': [],
};
signIns['maple-court'] = [...signIns.roads, 'family2@example.com   linked to two residents'];
