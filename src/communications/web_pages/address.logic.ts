import { envConfig } from '@/core/config/envConfig';

/** What is wrong with a typed web address; empty when nothing is. */
export function addressProblem(url: string) {
  if (!url) return 'Please enter a URL';
  return envConfig.urlRegex.test(url) ? '' : 'Please enter a valid URL';
}
