import type { OpenUpdate } from './appUpdate.types';

export const openUpdate: OpenUpdate = () => window.location.reload();
