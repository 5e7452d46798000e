namespace Server;

/// <summary>One paid draw, of one or several prizes.</summary>
/// <param name="Id">The client names it when it asks for the prizes again, so that nothing is paid twice.</param>
public sealed record BoxDraw(string Id, ItemKind[] Prizes, DateTimeOffset Time);
