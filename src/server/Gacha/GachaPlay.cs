namespace Server;

/// <summary>A play, or a bonus prize, that was paid and given.</summary>
/// <param name="Transaction">The client's name for it.</param>
/// <param name="AreNew">For each prize whether the player had none of it before.</param>
public sealed record GachaPlay(string Transaction, GachaKind Kind, GachaPrize[] Prizes, bool[] AreNew);
