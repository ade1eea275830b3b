import {
  StayinTouchDidYouKnowScreen,
  StayinTouchGoalsScreen,
  StayinTouchSolutionScreen,
} from './stay_in_touch/intro/introPages';
import { StayInTouchNavigator } from './stay_in_touch/StayInTouchNavigator';

export const screens = {
  STAY_IN_TOUCH_NAVIGATOR: StayInTouchNavigator,
  STAY_IN_TOUCH_DIY_SCREEN: StayinTouchDidYouKnowScreen,
  STAY_IN_TOUCH_SOLUTION_SCREEN: StayinTouchSolutionScreen,
  STAY_IN_TOUCH_GOALS_SCREEN: StayinTouchGoalsScreen,
  // Photos and videos:
  // Goals:
};
