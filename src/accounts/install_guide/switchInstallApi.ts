/*
 * Uploads a photo taken during an install together with the resident it belongs to, and returns
 * the answer of `post`.
 */
import { post } from '@/core/api/request';
import { apiRoutes } from '@/core/http/apiRoutes';
import type { Id } from '@/core/records/common';

/** The installation of a TV box. */
export const switchInstallApi = {
  // Name and type are fixed for every picture; only the uri differs.
  uploadPhotoDuringInstall: ({ residentId, uri }: { residentId: Id; uri: string }) =>
    post(apiRoutes.switchInstall.upload_photo_during_install, {
      resident_id: residentId,
      picture: { name: 'picture.jpeg', type: 'image/jpeg', uri },
    }),
};
