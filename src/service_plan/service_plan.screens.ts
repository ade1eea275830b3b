/*
 * Ties the route names of the service plan to the components that are shown for them.
 */
import { BeforeCancelServicePlanScreen } from './cancellation/BeforeCancelServicePlanScreen';
import { CancelServicePlanScreen } from './cancellation/CancelServicePlanScreen';
import { DeleteCancelScreen } from './cancellation/DeleteCancelScreen';
import { ChangeServicePlanScreen } from './change/ChangeServicePlanScreen';
import { ManageServicePlanScreen } from './manage/ManageServicePlanScreen';
import { MembershipAndServicePlanScreen } from './membership/MembershipAndServicePlanScreen';
import { MoreInformationScreen } from './more_information/MoreInformationScreen';

/**
 * Callers navigate by these keys, as in `navigateTo('MANAGE_SERVICE')`, and `RouteParams` uses the
 * same names for parameters. A key renamed here alone leaves both pointing at no screen.
 */
export const screens = {
  SERVICE: MembershipAndServicePlanScreen,
  MANAGE_SERVICE: ManageServicePlanScreen,
  CHANGE_SERVICE_PLAN: ChangeServicePlanScreen,
  CANCELLATION_SCREEN: CancelServicePlanScreen,
  BEFORE_CANCELLATION_SCREEN: BeforeCancelServicePlanScreen,
  DELETE_CANCEL_SCREEN: DeleteCancelScreen,
  MORE_INFORMATION: MoreInformationScreen,
};
