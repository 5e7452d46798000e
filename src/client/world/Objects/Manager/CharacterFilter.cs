namespace yxMobile;

/// <summary>Which characters a search wants. Where players fight each other, enemies count as monsters and only allies as players.</summary>
/// <param name="GroupViewId">A bit for each group.</param>
/// <param name="CheckAlive">Above 0 for the living, below 0 for the dead, 0 for both.</param>
internal readonly record struct CharacterFilter(int GroupViewId, bool PvpZone, int CheckAlive, bool CheckNoTarget, bool CheckNoTouch)
{
    public bool Takes(DrawObjectManagerObject dobj) =>
        TakesKind(dobj)
        && (CheckAlive <= 0 || dobj.m_hp > 0 || dobj.isStateFlag_DeadTalk())
        && (CheckAlive >= 0 || dobj.m_hp <= 0)
        && !(CheckNoTarget && dobj.isStateFlag_NoTarget())
        && !(CheckNoTouch && dobj.isStateFlag_NoTouch());

    private bool TakesKind(DrawObjectManagerObject dobj)
    {
        bool monsters = (GroupViewId & GameDataSet.OBJECT_GROUP_MONSTER) != 0;
        bool players = (GroupViewId & GameDataSet.OBJECT_GROUP_PC) != 0;
        if (PvpZone && dobj.isPC() && monsters != players)
        {
            return monsters ? dobj.isEnableAttackTo() : !dobj.isEnableAttackTo() && dobj.isPvpAllySkillAffectTo();
        }
        return (GroupViewId & dobj.m_characterGroupId) != 0;
    }
}
