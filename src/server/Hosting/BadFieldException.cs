namespace Server;

/// <summary>A request carries something that cannot be right. The text names the field, never its value.</summary>
public sealed class BadFieldException(string message) : Exception(message);
