// Phones have nothing for tests to steer here; browsers have.
export {};
