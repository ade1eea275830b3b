import { defineArea } from '@/core/routes/area';

export const residents = defineArea({
  name: 'residents',
  screens: ['SET_RELATION_SCREEN', 'RESIDENT_RELATION_SCREEN', 'SET_NICK_NAME_SCREEN'],
  load: () => import('./residents.screens'),
});
