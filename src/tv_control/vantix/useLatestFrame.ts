import { currentEnv } from '@/core/config/envConfig';
import { useAppSelector } from '@/core/store/appStore';

/** The latest picture of the TV, or one that says that it is awaited. Pictures may come many times a second. */
export const useLatestFrame = () =>
  useAppSelector(({ navigation }) => navigation.control?.scrnImg) ?? `${currentEnv().chat_base_url}/assets/loading.png`;
