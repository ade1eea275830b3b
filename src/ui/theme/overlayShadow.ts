/** The shadow of what lies over the page: popups, lists, sheets. */
export const overlayShadow = { boxShadow: '0 8px 24px rgba(0, 0, 0, 0.16)' } as const;
