namespace yxMobile;

/// <summary>Which character is selected; its model glows. It may name one that is not there.</summary>
public sealed class DrawObjectManagerSelectObject
{
    /// <summary>0 for none.</summary>
    private int m_groupId, m_characterId;

    /// <summary>The player chose it, not the game.</summary>
    private bool m_userSelect;

    public int getGroupId() => m_groupId;

    public int getCharacterId() => m_characterId;

    public bool isUserSelect() => m_userSelect;

    public void setUserSelect(bool userSelect) => m_userSelect = userSelect;

    /// <param name="force">Even a choice of the game replaces one of the player.</param>
    public void set(int groupId, int characterId, bool userSelect, bool force = false)
    {
        if (!userSelect && !force && m_userSelect && m_groupId != 0 && m_characterId != 0)
        {
            return;
        }
        DrawObjectManagerObject? before = Objects.getChara(m_groupId, m_characterId);
        DrawObjectManagerObject? after = Objects.getChara(groupId, characterId);
        if (groupId == 0 && characterId == 0)
        {
            before?.setGlowLight(false);
        }
        else if (before != after && !Game.isBattleMode() && Game.m_viewMode != GameDataSet.VIEWMODE_EVENT)
        {
            before?.setGlowLight(false);
            after?.setGlowLight(true);
        }
        m_groupId = groupId;
        m_characterId = characterId;
        m_userSelect = userSelect;
    }

    public void cleanUp() => set(0, 0, userSelect: false, force: true);

    [Spare]
    public void lightOn() => Objects.getChara(m_groupId, m_characterId)?.setGlowLight(true);

    [Spare]
    public void lightOff() => Objects.getChara(m_groupId, m_characterId)?.setGlowLight(false);
}
