namespace yxMobile;

/// <summary>The player's own buttons.</summary>
public sealed partial class ShortcutManager2 : ITouchCheckMessage
{
    public bool touchCheck() => NotBuilt.Yet<bool>();

    public bool m_showInfoDispByRecvShortcutData;

    /// <summary>The skill was not cast: it can be used again.</summary>
    public void stopShortcutSkillRecast(int skillId) => NotBuilt.Yet();

    public void recvShortcutV2ListNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void updateEmoteData() => NotBuilt.Yet();
}
