namespace yxMobile;

/// <summary>The chat log on the main screen.</summary>
public sealed partial class MainScreen_LeftLogChat : Behaviour
{
    public void FilterRev() => NotBuilt.Yet();

    public void FilterNext() => NotBuilt.Yet();

    /// <summary>Closes what the panel has open.</summary>
    /// <returns>True when there was nothing to close.</returns>
    public bool CheckKeyCancel() => NotBuilt.Yet<bool>();

    /// <summary>Builds it into <see cref="MainScreen.ChatPlace"/>.</summary>
    public static MainScreen_LeftLogChat? Create(MainScreen screen) => NotBuilt.Yet<MainScreen_LeftLogChat?>();

    public bool m_RevEnable;

    public void EnableChange(bool b) => NotBuilt.Yet();

    public void ImeButtonEnable(bool flag) => NotBuilt.Yet();

    public void ChangeFilterList(int msgType) => NotBuilt.Yet();
}
