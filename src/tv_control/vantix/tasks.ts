declare module '@/core/store/tasks' {
  interface ControlTask {
    /** The latest picture of the TV. */
    scrnImg?: string;
  }
}
