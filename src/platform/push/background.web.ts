// Browsers deliver no messages to a closed page.
export {};
