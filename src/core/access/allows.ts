/** What a part of the screen needs before it shows. Every field is optional. */
export type Permission = {
  /** A condition of the caller's own; only `false` denies. */
  xtra?: boolean | null;
  /** A switch of the community. */
  facility?: string;
  /** A permission of the user's role. */
  role?: string;
  /** A module of the community's package. */
  module?: string;
  /** Modules of which one is enough. */
  modules?: readonly string[];
};

/** What the selected community, the role and the package allow; null until loaded, which denies. */
export type AccessRecords = {
  facilityConfig: Readonly<Record<string, { show?: unknown } | undefined>> | null;
  roleConfig: Readonly<Record<string, boolean | undefined>> | null;
  moduleConfig: readonly string[] | null;
};

export const allows = (permission: Permission | null | undefined, records: AccessRecords) => {
  if (!permission) return true;
  const { xtra, facility, role, module, modules } = permission;
  const has = (name: string) => records.moduleConfig?.includes(name) ?? false;
  return (
    xtra !== false &&
    (!facility || !!records.facilityConfig?.[facility]?.show) &&
    (!role || records.roleConfig?.[role] === true) &&
    (!module || has(module)) &&
    (!modules || modules.some(has))
  );
};
