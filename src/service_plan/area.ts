import { defineArea } from '@/core/routes/area';

export const servicePlan = defineArea({
  name: 'service_plan',
  screens: ['MORE_INFORMATION'],
  load: () => import('./service_plan.screens'),
});
