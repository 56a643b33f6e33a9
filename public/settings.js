// The server that hands out this build answers this address with its own settings.
