/** What a device tells of itself; null where the platform keeps it to itself. */
interface DeviceFacts {
  brand: string | null;
  build_number: string | null;
  /** The model's identifier, not the device's. */
  device_id: string | null;
  /** As its owner called it. */
  device_name: string | null;
  manufacturer: string | null;
  max_memory: number | null;
  model: string | null;
  product: string | null;
  readable_version: string | null;
  system_version: string | null;
  total_memory: number | null;
  type: string;
  carrier: string | null;
}

export interface Device {
  facts(): Promise<DeviceFacts>;
  /** Whether people touch its screen, rather than point with a mouse. */
  isTouched(): boolean;
  /** Stays the same for this installation. */
  uniqueId(): Promise<string>;
}
