import { MoreInformationScreen } from './more_information/MoreInformationScreen';

export const screens = { MORE_INFORMATION: MoreInformationScreen };
