namespace Server;

/// <param name="Evidence">Lines of chat, as JSON.</param>
public sealed record Report(Character By, int Character, string Reason, string Message, string[] Evidence);
