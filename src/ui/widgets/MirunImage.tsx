import { Picture } from '@/platform/picture';

/** A picture of the catalogue or from an address, in its own proportions, and whole unless it `fills` its box. */
export const MirunImage = Picture;
