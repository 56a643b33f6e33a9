// Not needed in browsers, where the navigators have no swipe gestures.
export {};
