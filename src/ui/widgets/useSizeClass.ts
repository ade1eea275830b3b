import { useAppSelector } from '@/core/store/appStore';

/** The size class of the window: "xs" on phones, up to "xl". */
export const useSizeClass = () => useAppSelector(({ layout }) => layout.device);
