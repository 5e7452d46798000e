namespace Server;

/// <summary>Sends the browser on.</summary>
public sealed record Redirect(string To);
