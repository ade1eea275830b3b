export type AlertButton = { text: string; onPress?: () => void };

/** The phone's own alert; nothing where the platform has none that fits. */
export type SystemAlert = ((title: string, message: string, buttons: AlertButton[]) => void) | undefined;
