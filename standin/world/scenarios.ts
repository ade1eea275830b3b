/*
 * Maps each scenario's name to what builds its world, and to the sign-ins announced for it. The
 * roads builder is listed uncalled, so its world is made only when a caller runs it.
 */
import { bigCourt } from './bigCourt';
import { mapleCourt } from './mapleCourt';
import { roads } from './roads';

export const scenarios = { roads, 'maple-court': mapleCourt, 'big-court': bigCourt };

/**
 * Taken from the keys above, so a scenario added there without its sign-ins below fails type
 * checking.
 */
export type ScenarioName = keyof typeof scenarios;

const everywhere = [
  'staff@example.com    administrator of Maple Court',
  'family@example.com   or 202-555-0147, daughter of Ann Lee',
  'new@example.com      first sign-in, owner of the link to Ann Lee',
];

/** Who can sign in, for the notice at the start. */
export const signIns: Record<ScenarioName, string[]> = {
  roads: everywhere,
  'big-court': everywhere,
  'maple-court': [
    ...everywhere,
    'daniel@example.com   son of Ann Lee, in one chat with her and his sister',
    'family2@example.com  grandson of Grace Holt, nephew of Henry Odell',
    'home@example.com     has the service at home, with a Daily Check-In',
    'tom@example.com      staff of Maple Court',
    'manager@example.com  manages two communities',
  ],
};
