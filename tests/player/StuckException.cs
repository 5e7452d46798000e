namespace Player;

/// <summary>The game does not go on as a player expects.</summary>
internal sealed class StuckException(string message) : Exception(message);
