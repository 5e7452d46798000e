namespace dozUtil;

/// <summary>Decides which music plays.</summary>
public sealed partial class MusicManager
{
    public void proceed() => NotBuilt.Yet();
}
