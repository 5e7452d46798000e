namespace yxMobile;

/// <summary>The values of one character.</summary>
public sealed partial class PlayerDataSet
{
    public MiniKxPair m_miniKxPoint;
    public MiniKorbPair m_miniKorb, m_miniKorbPoint;

    public string m_guildId = "", m_guildName = "";

    /// <summary>Is in a guild.</summary>
    public bool isGuildInfo() => m_guildId.Length > 0 && m_guildName.Length > 0;

    public void Clear() => NotBuilt.Yet();

    public void SetGachaPoint(int points) => NotBuilt.Yet();

    public void SetClassID(int classId) => NotBuilt.Yet();

    public int GetLevel() => NotBuilt.Yet<int>();

    public bool isMovable() => NotBuilt.Yet<bool>();

    public bool isActable() => NotBuilt.Yet<bool>();

    public bool isSilence() => NotBuilt.Yet<bool>();

    public void SetCondition(int condition) => NotBuilt.Yet();

    /// <summary>Bit 0: dead.</summary>
    public int GetCondition() => NotBuilt.Yet<int>();

    public bool IsTrackingQuest() => NotBuilt.Yet<bool>();

    public int GetTrackingTargetGroupId() => NotBuilt.Yet<int>();

    public int GetTrackingTargetCharacterId() => NotBuilt.Yet<int>();

    public long GetAccountPoint() => NotBuilt.Yet<long>();

    public int GetMenuLevel() => NotBuilt.Yet<int>();

    public int GetMenuSubLevel() => NotBuilt.Yet<int>();

    /// <summary>The server's numbers for the values of a character.</summary>
    public static void recvCharacterStatusIdMapNotify(BinaryAdapter body) => NotBuilt.Yet();

    public bool IsNullOrEmptyJobLinkSetId => NotBuilt.Yet<bool>();

    public void SetJobLinkSetId(int classId, int id) => NotBuilt.Yet();

    public void SetBossChallengeStatus(int status, bool isBossCoop) => NotBuilt.Yet();
}
