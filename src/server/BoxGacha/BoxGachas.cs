namespace Server;

/// <summary>This world has gachas that are drawn from boxes.</summary>
public sealed class BoxGachas : IFeature
{
    public int ClientFlags => 1 << 16;
}
