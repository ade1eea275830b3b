import { envConfig } from '@/core/config/envConfig';
import { runtime } from '@/core/config/runtime';
import { tell, tellError } from '@/core/dialogs/tell';
import { apiRoutes } from '@/core/http/apiRoutes';
import { fileHelper } from '@/core/media/fileHelper';
import { getState } from '@/core/store/access';
import { DateLib } from '@/core/time/dates';

type Download = Awaited<ReturnType<typeof fileHelper.downloadBinaryFile>>;

/** Saves the community's report of today. */
export async function generateAssistReport() {
  const query = `facility_id=${getState().user.selectedCommunityId}`;
  const saved = await fileHelper
    .downloadBinaryFile({
      url: `${envConfig[runtime.env].api_base_url}/${apiRoutes.assistTile.get_assist_report}?${query}`,
      name: `assist_report_${DateLib().format('MMDDYYYY')}.pdf`,
    })
    .catch((failure: Pick<Download, 'success' | 'message'>) => ({ ...failure, filepath: '' }));
  if (saved.success) tell('Download Report', `Report downloaded at${saved.filepath}`, { type: 'success' });
  else tellError(`Error downloading the file, please try later. ${saved.message}`);
}
