import { Picture } from '@/platform/picture';

/** A picture of the catalogue or from an address, always whole and in its own proportions. */
export const MirunImage = Picture;
