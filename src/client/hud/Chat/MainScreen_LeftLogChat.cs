namespace yxMobile;

/// <summary>The chat log on the main screen.</summary>
public sealed partial class MainScreen_LeftLogChat : Behaviour
{
    public void FilterRev() => NotBuilt.Yet();

    public void FilterNext() => NotBuilt.Yet();

    /// <summary>Closes what the panel has open.</summary>
    /// <returns>True when there was nothing to close.</returns>
    public bool CheckKeyCancel() => NotBuilt.Yet<bool>();
}
