namespace yxMobile;

/// <summary>The player's own buttons.</summary>
public sealed partial class ShortcutManager2 : ITouchCheckMessage
{
    public bool m_showInfoDispByRecvShortcutData;
}
