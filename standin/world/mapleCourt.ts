import { roads } from './roads';

export const mapleCourt = () => roads();
