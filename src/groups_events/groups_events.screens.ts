export const screens = {
  // Groups

  // Events
};
