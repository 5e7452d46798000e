namespace cutscene;

/// <summary>Plays a sound of the game, one by its number, or both.</summary>
public sealed class CSEventPlaySE : CSEvent<CSEventPlaySE>
{
    public PlaySE_ID seId;

    /// <summary>0 for none.</summary>
    public int directSeId;
}
