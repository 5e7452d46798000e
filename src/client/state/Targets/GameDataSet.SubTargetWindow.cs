/*
 * Opens the window that picks a sub-target for a skill, an item or a command, and passes questions
 * and touches on to it. Each open method first gives the window its mode and limits, then calls
 * OpenSubTargetWindow, which takes the current target as a first pick if IsTargetCandidate accepts
 * it, and opens the window last. While the window is open, the sub-target itself is kept by
 * setSubTargetState.
 */
namespace yxMobile;

/// <summary>Opens the window that picks a sub-target, and asks it. A range of 0 or less means any distance.</summary>
public sealed partial class GameDataSet
{
    public bool isOpenSubTargetWindow() => m_SubTargetWindow.m_bOpenFlag;

    public void openActionSubTargetSelectWindow(string useName, int groupActionId, int actionId, int actionParam, int groupViewId, int checkAlive,
        float limitRange, int skillTgtType)
    {
        m_SubTargetWindow.setActionOpenMode(SUBTGT_MODE_SKILL, groupActionId, actionId, actionParam, useName, groupViewId, checkAlive, limitRange,
            skillTgtType);
        OpenSubTargetWindow(SUBTGT_MODE_SKILL, useName, groupViewId, limitRange);
    }

    public void openItemSubTargetSelectWindow(string useName, int itemCommand, long itemId, int groupViewId, int checkAlive, float limitRange,
        int skillTgtType)
    {
        m_SubTargetWindow.setItemOpenMode(SUBTGT_MODE_ITEM, itemCommand, itemId, useName, groupViewId, checkAlive, limitRange, skillTgtType);
        OpenSubTargetWindow(SUBTGT_MODE_ITEM, useName, groupViewId, limitRange);
    }

    /// <summary>
    /// Differs from the skill version in its mode and in checkNoTouch, which only the window
    /// receives.
    /// </summary>
    public void openCommandSubTargetSelectWindow(string useName, int groupActionId, int actionId, int actionParam, int groupViewId, int checkAlive,
        float limitRange, int skillTgtType, bool checkNoTouch)
    {
        m_SubTargetWindow.setCommandOpenMode(SUBTGT_MODE_COMMAND, groupActionId, actionId, actionParam, useName, groupViewId, checkAlive, limitRange,
            skillTgtType, checkNoTouch);
        OpenSubTargetWindow(SUBTGT_MODE_COMMAND, useName, groupViewId, limitRange);
    }

    public bool isSubTargetGroupPlayer() => m_SubTargetWindow.isGroupPlayer();

    public bool isSubTargetGroupMine() => m_SubTargetWindow.isGroupMine();

    public bool isSubTargetMatch(int groupId, int characterId) => m_SubTargetWindow.isMatch(groupId, characterId);

    public bool isSubTargetMatchWithRange(int groupId, int characterId) => m_SubTargetWindow.isMatchWithRange(groupId, characterId);

    [Spare]
    public bool isSubTargetGroup(int groupId) => m_SubTargetWindow.isTargetGroup(groupId);

    public void pushingSubTarget(int groupId, int characterId) => m_SubTargetWindow.pushingSubTarget(groupId, characterId);

    public void pushingSubTargetParty(int characterId) => m_SubTargetWindow.pushingSubTargetParty(characterId);

    /// <summary>
    /// With the window closed the answer is false, and the window is not asked.
    /// </summary>
    public bool checkSubTargetInRange(DrawObjectManagerObject dobj) => isOpenSubTargetWindow() && m_SubTargetWindow.checkTargetInRange(dobj);

    public void setSubTargetTargetGaugeTouch(int groupId, int characterId)
    {
        // Touches on a gauge count only while a pick is under way; otherwise they are dropped
        // here.
        if (isOpenSubTargetWindow())
        {
            m_SubTargetWindow.setTargetGaugeTouch(groupId, characterId);
        }
    }

    public void setSubTargetPartyGaugeTouch(int characterId)
    {
        if (isOpenSubTargetWindow())
        {
            m_SubTargetWindow.setPartyGuageTouch(characterId);
        }
    }

    [Spare]
    public void subTargetSelectNext()
    {
        if (isOpenSubTargetWindow())
        {
            m_SubTargetWindow.selectNextTarget();
        }
    }

    private void OpenSubTargetWindow(int mode, string useName, int groupViewId, float limitRange)
    {
        m_subTargetUseName = useName;
        // When the current target does not fit, nothing is cleared: the sub-target and mode stay
        // as they were before the window opened.
        if (IsTargetCandidate(groupViewId, limitRange))
        {
            // The action id is passed on unchanged, so at this point only a change of target can
            // renew the range circle.
            setSubTargetState(mode, m_nowTarget, m_subTargetActionId);
        }
        Open(m_SubTargetWindow);
    }

    private bool IsTargetCandidate(int groupViewId, float limitRange)
    {
        // Either id at -1 means no target, and a target whose object can no longer be found is
        // refused as well.
        if (m_nowTargetGroup == -1 || m_nowTargetId == -1 || FindObject(m_nowTargetGroup, m_nowTargetId) is not { } target)
        {
            return false;
        }
        // An enemy player counts as a monster, but only for what cannot be aimed at players.
        bool isEnemyPlayer = m_nowTargetGroup == OBJECT_GROUP_PC && isPvpZone() && target.isEnableAttackTo();
        // For an enemy player the mask must hold the monster bit without the player bit: monsters
        // alone fit, players and monsters together do not. Any other target needs just its own
        // group's bit in the mask.
        bool fits = isEnemyPlayer
            ? (groupViewId & (OBJECT_GROUP_PC | OBJECT_GROUP_MONSTER)) == OBJECT_GROUP_MONSTER
            : (groupViewId & m_nowTargetGroup) != 0;
        // The limit itself is still in range: with a limit of 10, a distance of 10 passes and 10.5
        // does not.
        return fits && (limitRange <= 0 || target.calcAttackDist(m_myPos, m_myModelAddBattleRadiusXZ) <= limitRange);
    }
}
