namespace yxMobile;

/// <summary>Whom the player has chosen.</summary>
public sealed partial class GameDataSet
{
    /// <summary>When another player's menu is asked for and nobody is targeted.</summary>
    public static string m_stOthrePlayerInfoNoTarget => Util.getGameMessageFromLabel("MES_OTHER_PLAYER_NO_TARGET");

    public const int TGTACT_MODE_BATTLE = 2, TGTACT_MODE_TALK_NPC = 4;

    public int m_nowTargetGroup, m_nowTargetId;
    public int m_subTargetGroup, m_subTargetId;

    /// <summary>What the player would do with the target.</summary>
    public int m_tgtActMode;
    public bool m_enableAutoTargetPlayer = true;

    /// <summary>Lines between enemies and whom they hate.</summary>
    public CHateLine? m_linkLine, m_myLinkLine;
    public Dictionary<long, object> m_myHateList = [];

    /// <param name="targetObj">Null for none.</param>
    /// <returns>True when it is another one than before.</returns>
    public bool updateTarget(DrawObjectManagerObject? targetObj, bool userSelect, bool enableActionRange, bool enableAttack, bool enableApprochRange) => NotBuilt.Yet<bool>();

    public void setSubTargetState(int subTgtMode, int groupId, int id, int nowHP, int maxHP, string name, int level, int smallEmotionIconId, bool showNextCursor, int hateTargetNum, int hateRanking, string platformViewId, int actionId) => NotBuilt.Yet();

    public void clearSubTarget() => setSubTargetState(0, 0, 0, 0, 1, "", 0, 0, false, 0, 0, "", 0);
}
