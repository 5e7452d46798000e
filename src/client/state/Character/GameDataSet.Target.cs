namespace yxMobile;

/// <summary>Whom the player has chosen.</summary>
public sealed partial class GameDataSet
{
    /// <summary>When another player's menu is asked for and nobody is targeted.</summary>
    public static string m_stOthrePlayerInfoNoTarget => Util.getGameMessageFromLabel("MES_OTHER_PLAYER_NO_TARGET");

    /// <summary>What is in the world. A thing is known by its group and its id.</summary>
    public const int OBJECT_GROUP_PC = 1, OBJECT_GROUP_CPU = 2, OBJECT_GROUP_MONSTER = 16, OBJECT_GROUP_MYSELF = 32, OBJECT_GROUP_NPC = 64;

    public const int TGTACT_MODE_BATTLE = 2, TGTACT_MODE_TALK_NPC = 4;

    public int m_nowTargetGroup, m_nowTargetId;
    public int m_subTargetGroup, m_subTargetId;

    /// <summary>What the player would do with the target.</summary>
    public int m_tgtActMode;
    public bool m_enableAutoTargetPlayer = true;

    /// <summary>Lines between enemies and whom they hate.</summary>
    public CHateLine? m_linkLine, m_myLinkLine;

    /// <summary>Who hates the player's character, by <see cref="HateKey"/>.</summary>
    public Dictionary<long, CMyHateList> m_myHateList = [];

    /// <summary>Somebody began to; the display fades from 1.</summary>
    public bool m_myHateIsEffect;
    public float m_myHateEffectAnime;

    /// <param name="targetObj">Null for none.</param>
    /// <returns>True when it is another one than before.</returns>
    public bool updateTarget(DrawObjectManagerObject? targetObj, bool userSelect, bool enableActionRange, bool enableAttack, bool enableApprochRange) => NotBuilt.Yet<bool>();

    public void setSubTargetState(int subTgtMode, int groupId, int id, int nowHP, int maxHP, string name, int level, int smallEmotionIconId, bool showNextCursor, int hateTargetNum, int hateRanking, string platformViewId, int actionId) => NotBuilt.Yet();

    public void clearSubTarget() => setSubTargetState(0, 0, 0, 0, 1, "", 0, 0, false, 0, 0, "", 0);

    public static long HateKey(int group, int id) => ((long)group << 32) | unchecked((uint)id);

    /// <param name="m_hateStrongRate">How much it does.</param>
    /// <param name="m_reserve2">Of the server, for later.</param>
    public sealed record CMyHateList(int m_characterId, int m_grpType, string m_name, int m_level, int m_flag, Vector3D m_position, int m_hateStrongRate, string m_reserve2);
}
