// Nothing reaches a browser page that isn't there.
export {};
