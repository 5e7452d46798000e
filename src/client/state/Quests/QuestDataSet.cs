namespace yxMobile;

/// <summary>One quest that the character has taken.</summary>
public sealed class QuestDataSet
{
    public const int QUEST_TYPE_KILL = 0, QUEST_TYPE_TALK = 1, QUEST_TYPE_MAX = 2;

    public int m_quest_id;
    public string m_name = "";

    /// <summary>Its conditions are met.</summary>
    public bool m_satisfy;
    public int m_questStateFlags;
}
