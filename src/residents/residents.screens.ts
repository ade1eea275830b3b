import { SetNickNameScreen } from './relation/SetNickNameScreen';
import { SetRelationScreen } from './relation/SetRelationScreen';

export const screens = {
  SET_RELATION_SCREEN: SetRelationScreen,
  RESIDENT_RELATION_SCREEN: SetRelationScreen,
  SET_NICK_NAME_SCREEN: SetNickNameScreen,
};
