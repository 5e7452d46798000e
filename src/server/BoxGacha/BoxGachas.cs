namespace Server;

/// <summary>This world has gachas that are drawn from boxes.</summary>
public sealed class BoxGachas : IFeature
{
    public int ClientFlags => 1 << 16;

    public void Entered(Character character) => character.Roster.State<BoxShelf>().OpenNext(DateTimeOffset.UtcNow);
}
