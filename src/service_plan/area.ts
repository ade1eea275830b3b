/*
 * Registers the service plan routes as one area, whose screen code is fetched by a dynamic import.
 */
import { defineArea } from '@/core/routes/area';

export const servicePlan = defineArea({
  name: 'service_plan',
  screens: [
    'SERVICE',
    'MANAGE_SERVICE',
    'CHANGE_SERVICE_PLAN',
    'CANCELLATION_SCREEN',
    'BEFORE_CANCELLATION_SCREEN',
    'DELETE_CANCEL_SCREEN',
    'MORE_INFORMATION',
  ],
  load: () => import('./service_plan.screens'),
});
