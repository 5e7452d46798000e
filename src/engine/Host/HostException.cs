namespace Engine;

/// <summary>The machine lacks something without which nothing can be shown. The message is one plain sentence for the player.</summary>
public sealed class HostException(string message) : Exception(message);
