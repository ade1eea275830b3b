/*
 * Adds, by module augmentation, optional fields to the tasks store's login and connect types.
 */
import type { profile } from '@/core/records/user';

declare module '@/core/store/tasks' {
  interface LoginTask {
    loginErr?: string;
    loginFail?: boolean;
    userUpdateData?: Partial<profile>;
    userUpdate?: boolean;
  }
  interface ConnectTask {
    email?: string;
    connectCode?: string;
  }
}
