export interface SocketInfo {
  user: string;
  rooms: string[];
}

export interface LoggedRequest {
  method: string;
  path: string;
  fields: Record<string, string>;
}
