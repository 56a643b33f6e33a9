// The server that delivers this build replaces this file with its own settings.
