/** Where a draft keeps who gets a report: everybody of a role, or single accounts. */
export const reports = {
  interim: { roles: 'selectedSendToOptions', accounts: 'selectedAdmins' },
  final: { roles: 'selectedFinalSendToOptions', accounts: 'finalSelectedAdmins' },
} as const;
