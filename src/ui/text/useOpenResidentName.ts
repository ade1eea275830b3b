import { useOpenRecord } from '@/core/residents/openRecord';

/** The resident whose screens are open, as the list of residents calls them now. */
export const useOpenResidentName = () => useOpenRecord()?.name || 'the resident';
