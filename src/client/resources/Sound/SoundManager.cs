namespace yxMobile;

/// <summary>The sound engine of the game.</summary>
public sealed partial class SoundManager
{
    /// <summary>Forgets the shared instance; the next scene makes its own.</summary>
    public static void ClearInstance() => s_instance = null;

    public void destroy() => NotBuilt.Yet();
}
