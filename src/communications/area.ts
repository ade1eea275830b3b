/*
 * Registers the communications screens by name; their components arrive through a dynamic import
 * once load is called.
 */
import { defineArea } from '@/core/routes/area';

export const communications = defineArea({
  name: 'communications',
  screens: [
    'COMMUNICATONS',
    'COMMUNICATONS_INDEX',
    'COMMUNICATIONS_DATE',
    'CREATE_WEBPAGE_FAV_SCREEN',
    'COMMUNICATION_PDF_VIEWER_SCREEN',
    'COMMUNICATION_CSV_INSTRUCTIONS',
  ],
  load: () => import('./communications.screens'),
});
