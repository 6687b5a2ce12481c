namespace art;

internal enum Musician { WHISTLE, MARIMBA, UKULELE, BASS, SHAKER, DRUM, TAP }

/// <summary>Start and length count in eighths from the start of the song; a strummed string comes a little late, in seconds.</summary>
internal readonly record struct Note(Musician musician, int start, int length, int key, double strength, double late = 0);
