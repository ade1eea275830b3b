/** A picture that the user has just chosen or taken. */
export type pickedImage = { uri: string; cancelled: false; width?: number; height?: number };

/** Large enough for every place where the app and the TV show a person or a room. */
export const photoSize = { maxWidth: 300, maxHeight: 550 };
