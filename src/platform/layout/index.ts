// Phones tell all sizes of a screen at once, by themselves.
export {};
