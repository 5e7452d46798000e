namespace yxMobile;

/// <summary>The chat log on the main screen.</summary>
public sealed partial class MainScreen_LeftLogChat
{
    /// <summary>It builds its message filters anew with its next update.</summary>
    public bool m_isFilterUpdate;

    public void EmoteHistoryUpdate() => NotBuilt.Yet();

    public void EmoteDataUpdate() => NotBuilt.Yet();
}
