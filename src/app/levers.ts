// Tests control the app only in browsers.
export {};
