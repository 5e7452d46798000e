namespace yxMobile;

/// <summary>The player picks on whom something works.</summary>
public sealed partial class CSubTargetSelectWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_SUBTARGET_WINDOW, "SubTargetSelectWindow")
{
    /// <summary>One of the object groups.</summary>
    public int m_groupViewId;

    public void cleanup() => NotBuilt.Yet();

    public bool m_bOpenFlag;

    /// <summary>The member whose gauge was touched.</summary>
    public int m_partyTargetId;

    public void setActionOpenMode(int subTgtMode, int groupActionId, int actionId, int actionParam, string useName, int groupViewId, int checkAlive,
        float limitRange, int skillTgtType) => NotBuilt.Yet();

    public void setItemOpenMode(int subTgtMode, int itemCommand, long itemId, string useName, int groupViewId, int checkAlive, float limitRange,
        int skillTgtType) => NotBuilt.Yet();

    public void setCommandOpenMode(int subTgtMode, int groupActionId, int actionId, int actionParam, string useName, int groupViewId, int checkAlive,
        float limitRange, int skillTgtType, bool checkNoTouch) => NotBuilt.Yet();

    public bool isGroupPlayer() => NotBuilt.Yet<bool>();

    public bool isGroupMine() => NotBuilt.Yet<bool>();

    public bool isMatch(int groupId, int characterId) => NotBuilt.Yet<bool>();

    public bool isMatchWithRange(int groupId, int characterId) => NotBuilt.Yet<bool>();

    public bool isTargetGroup(int groupId) => NotBuilt.Yet<bool>();

    public bool checkTargetInRange(DrawObjectManagerObject dobj) => NotBuilt.Yet<bool>();

    public void pushingSubTarget(int groupId, int characterId) => NotBuilt.Yet();

    public void pushingSubTargetParty(int characterId) => NotBuilt.Yet();

    public void setTargetGaugeTouch(int groupId, int characterId) => NotBuilt.Yet();

    public void selectNextTarget() => NotBuilt.Yet();

    public int m_checkAlive;

    public void select(int dir) => NotBuilt.Yet();
}
