import type { Group } from '@/core/records/community';

/** What the screens of groups call each kind, and what the editor asks for. */
export const kinds = {
  public: {
    noun: 'Group',
    label: 'Public Group',
    title: 'Public Groups',
    chat: true,
    picture: true,
  },
  private: {
    noun: 'Group',
    label: 'Private Group',
    title: 'Private Groups',
    chat: false,
    picture: false,
  },
  care_setting: {
    noun: 'Care Setting',
    label: 'Care Setting',
    title: 'Manage Community',
    chat: true,
    picture: false,
  },
} as const;

export type Category = keyof typeof kinds;

export const categoryOf = ({ care_setting, chat }: Group): Category =>
  care_setting ? 'care_setting' : chat ? 'public' : 'private';
