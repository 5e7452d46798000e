namespace Server;

/// <param name="By">The account of who reports.</param>
/// <param name="Evidence">Lines of chat, as JSON.</param>
public sealed record Report(string By, int Character, string Reason, string Message, string[] Evidence);
