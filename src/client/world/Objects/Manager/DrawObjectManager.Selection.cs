namespace yxMobile;

/// <summary>The selected character.</summary>
public sealed partial class DrawObjectManager
{
    private const float AttackReach = 175;

    /// <param name="userSelect">The player chose it. A choice of the game does not replace one of the player.</param>
    public void setSelect(int groupId, int characterId, bool userSelect) => m_selectObject?.set(groupId, characterId, userSelect);

    /// <returns>Null also while the selected one is not created.</returns>
    public DrawObjectManagerObject? getSelect() => getChara(getSelectGroupId(), getSelectCharacterId());

    public int getSelectGroupId() => m_selectObject?.getGroupId() ?? 0;

    public int getSelectCharacterId() => m_selectObject?.getCharacterId() ?? 0;

    public bool isUserSelect() => m_selectObject?.isUserSelect() == true;

    public void setUserSelect(bool userSelect) => m_selectObject?.setUserSelect(userSelect);

    public void resetUserSelect() => setUserSelect(false);

    /// <summary>Whether the selected character may be attacked, and from where the player stands.</summary>
    public bool checkAttachRange() =>
        getSelect() is { } target && target.isEnableAttackTo() && target.calcAttackDist(Game.m_myPos, Game.m_myModelAddBattleRadiusXZ) <= AttackReach;

    /// <summary>The selected character has died or gone: the fight with it is over.</summary>
    private void LoseSelection()
    {
        m_selectObject?.cleanUp();
        if (Game.isBattleMode())
        {
            Game.stopAutoAttack();
            Game.stopAssultMode(Game.getAutoRunMode(), stopBattle: true);
        }
    }
}
