import type { SystemAlert } from './systemAlert.types';

export const systemAlert = undefined as SystemAlert;
