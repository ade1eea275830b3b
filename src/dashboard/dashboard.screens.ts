import { ResidentDB } from './community/ResidentDB';

export const screens = { RESIDENTS: ResidentDB };
