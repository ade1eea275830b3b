let endCurrent: (() => Promise<unknown>) | undefined;

/** The user's look into a resident's room. It has to end before a call begins, and would go on unseen behind it. */
export const dropIn = {
  /** Gives back how to forget it. */
  begin(end: () => Promise<unknown>) {
    endCurrent = end;
    return () => {
      if (endCurrent === end) endCurrent = undefined;
    };
  },
  end: async () => endCurrent?.(),
};
