export const kWebBridgeStoreLogTag = 'WebBridgeStore';
