/** Only what is known to be Wi-Fi counts as such: anything else may cost a family money. */
export type NetworkState = {isConnected: boolean; isWifi: boolean};

export type Network = {
  state: () => Promise<NetworkState>;
  onChange: (listener: (state: NetworkState) => void) => () => void;
};
