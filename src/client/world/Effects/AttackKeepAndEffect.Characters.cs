/*
 * Keeps what hangs on a character in step with the notices that it has come, changed or gone. The
 * overloads that take an object read its ids and flags, see to the name board, the speech balloon
 * and the party mark, and pass the flags on to the overloads that take ids. Those start or stop
 * the two condition effects through ShowCondition. A running effect has a time limit, so it lasts
 * only as long as updates keep coming with its flag set.
 */
namespace gameMainParts;

/// <summary>What comes and goes with a character: its name board, its party mark, the effects of a full charge and of a combo.</summary>
public sealed partial class AttackKeepAndEffect : IDrawObjectObserver
{
    /// <summary>Milliseconds. Each image of the world renews it.</summary>
    private const int ConditionEffectTime = 20000;

    public void createNotify(DrawObjectManagerObject dobj)
    {
        (int group, int id) = (dobj.m_characterGroupId, dobj.m_characterId);
        createNotify(group, id, dobj.isChargeMax(), dobj.isComboWait());
        // Monsters and player characters get a board whatever their flags. Others get one unless
        // they carry NoTarget, and AlwaysShowName overrides that.
        if (m_charaNameBBList is not null && (dobj.isMonster() || dobj.isPC() || !dobj.isStateFlag_NoTarget() || dobj.isStateFlag_AlwaysShowName()))
        {
            m_charaNameBBList.AddCharacterNameBB(
                group, id, dobj.isEnableAttackTo(), dobj.m_name, dobj.m_title, dobj.m_guildName, dobj.m_guildIconUrl, isShowNameBBFixedSize());
            Balloons.NameBBStartChatBalloon(group, id);
        }
        MarkTargetOf(dobj);
    }

    public void updateNotify(DrawObjectManagerObject dobj)
    {
        // Repeated with each update, because a mark is dropped when the monster's board is not
        // there yet.
        MarkTargetOf(dobj);
        updateNotify(dobj.m_characterGroupId, dobj.m_characterId, dobj.isChargeMax(), dobj.isComboWait());
    }

    /// <summary>The board goes whatever the character's flags are by now; else it would hang in the air for good.</summary>
    public void deleteNotify(DrawObjectManagerObject dobj)
    {
        (int group, int id) = (dobj.m_characterGroupId, dobj.m_characterId);
        m_charaNameBBList?.RemoveCharacterNameBB(group, id);
        if (m_effectBulletList.Live())
        {
            m_effectBulletList.RemoveEffectBullet(group, id);
        }
        deleteNotify(group, id, dobj.isChargeMax(), dobj.isComboWait());
    }

    /// <summary>
    /// A false flag does nothing here, whereas updateNotify stops the effect for it.
    /// </summary>
    public void createNotify(int groupId, int characterId, bool isChargeMax, bool isComboWait)
    {
        if (isChargeMax)
        {
            ShowCondition(CL_EFFECT_TYPE_CHARGE_MAX, groupId, characterId, holds: true);
        }
        if (isComboWait)
        {
            ShowCondition(CL_EFFECT_TYPE_COMBO_WAIT, groupId, characterId, holds: true);
        }
    }

    public void updateNotify(int groupId, int characterId, bool isChargeMax, bool isComboWait)
    {
        ShowCondition(CL_EFFECT_TYPE_CHARGE_MAX, groupId, characterId, isChargeMax);
        ShowCondition(CL_EFFECT_TYPE_COMBO_WAIT, groupId, characterId, isComboWait);
    }

    /// <summary>
    /// The flags passed in are ignored: a character that leaves fully charged must still lose both
    /// effects.
    /// </summary>
    public void deleteNotify(int groupId, int characterId, bool isChargeMax, bool isComboWait) =>
        updateNotify(groupId, characterId, isChargeMax: false, isComboWait: false);

    /// <summary>Shows on a monster's board that a member of the party fights it.</summary>
    public void addPartyTargetMark(int partyMemberNo, int partyCharacterId, int targetCharacterGroupId, int targetCharacterId)
    {
        if (targetCharacterGroupId == Monster)
        {
            getCharacterNameBB(Monster, targetCharacterId)?.AddPartyTargetMark(partyMemberNo, partyCharacterId);
        }
    }

    private void ShowCondition(int clEffectType, int group, int id, bool holds) =>
        _ = holds ? overwriteStartEffect3D_CLType(clEffectType, group, id, ConditionEffectTime) : stopEffect3D_CLType(clEffectType, group, id);

    /// <summary>
    /// The mark goes on the board of the member's target, not on the member's own. A member number
    /// of 0 or less means no mark.
    /// </summary>
    private void MarkTargetOf(DrawObjectManagerObject dobj)
    {
        if (m_charaNameBBList is not null && dobj.isPC() && dobj.m_partyState == CharacterValues.PartyStateMember
            && Game.getPartyMemberNo(dobj.m_characterId) is > 0 and var no)
        {
            addPartyTargetMark(no, dobj.m_characterId, dobj.m_targetGroupId, dobj.m_targetCharacterId);
        }
    }
}
