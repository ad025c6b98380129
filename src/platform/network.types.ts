export type NetworkState = {isConnected: boolean; isWifi: boolean};

export type Network = {
  state: () => Promise<NetworkState>;
  onChange: (listener: (state: NetworkState) => void) => () => void;
};
