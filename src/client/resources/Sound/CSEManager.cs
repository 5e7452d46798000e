namespace dozUtil;

/// <summary>Sound effects.</summary>
public sealed partial class CSEManager
{
    public void initialize() => NotBuilt.Yet();

    public void Clear() => NotBuilt.Yet();

    public void LoadAudioClip() => NotBuilt.Yet();

    public void PlaySE(PlaySE_ID id) => NotBuilt.Yet();

    public void StopLoopSEAll() => NotBuilt.Yet();
}
