// Browsers have no use for it: the navigators don't swipe there.
export {};
