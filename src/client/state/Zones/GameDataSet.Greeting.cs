namespace yxMobile;

/// <summary>The player who greets this one while a zone loads.</summary>
public sealed partial class GameDataSet
{
    public string m_greetingCharaName = "", m_greetingCharaNameId = "", m_greetingNickname = "", m_greetingComment = "", m_greetingInfo = "";

    /// <summary>Finds the picture.</summary>
    public string m_greetingKey = "";

    /// <summary>Would like to be friends.</summary>
    public bool m_greetingFriendInvite;
    public int m_greetingCharaLevel = 1, m_greetingCharaClassId;
    public string m_greetingCharaClassName = "";
}
