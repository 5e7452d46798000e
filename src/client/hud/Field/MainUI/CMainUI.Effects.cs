/*
 * Passes events of the battle and messages of the server on to the widgets that show them, and may
 * choose a target for a player who is hit. Most of it goes to MainScreen.Instance and does nothing
 * while there is no screen. The burst banner is the exception: OpenBurstBanner has to create it
 * before startBurstSkillEffect can play it.
 */
namespace gameMainParts;

/// <summary>What the battle and the server let the display show.</summary>
public sealed partial class CMainUI
{
    private EffectBurst? m_effectBurstControl;

    /// <param name="iconId">-1 for none.</param>
    public static void addOneLineLogNotify(string oneLineLogMsg, int type, int iconId) =>
        MainScreen.Instance?.ShowOneLineNotice(type == 0 && iconId < 0 ? "glyph_information" : "glyph_alert", oneLineLogMsg);

    /// <summary>Flashes a buff's icon wherever the display shows that character.</summary>
    public static void addTargetEffect(int characterGroupId, int characterId, int iconNo)
    {
        if (MainScreen.Instance is not { } screen)
        {
            return;
        }
        (int, int) who = (characterGroupId, characterId);
        if (who == (Player, Game.m_myCharacterId))
        {
            screen.statusBar.targetEffect.AddTargetEffect(iconNo);
        }
        else if (who == (Game.m_nowTargetGroup, Game.m_nowTargetId) || who == (Game.m_subTargetGroup, Game.m_subTargetId))
        {
            screen.targetInfo.SetTargetEffect(iconNo);
        }
        // Apart from the branches above, so a member who is also the target flashes in both
        // places. A hidden gauge keeps its last CharacterID, hence the check that the character is
        // still in the party.
        foreach (MainScreenPartyStatus gauge in Gauges)
        {
            if (who == (Player, gauge.CharacterID) && Game.isPartyMember(characterId))
            {
                gauge.targetEffect.AddTargetEffect(iconNo);
                break;
            }
        }
    }

    public static void startStatusUpEffect()
    {
        // A clip that is still playing is left to finish, so a second call in that time does not
        // restart it.
        if (GuiManager.guiManagerInstance() is { } gui && gui.GetAnimation() is { } player && player[GuiManager.StatusUpClip] is { Playing: false })
        {
            gui.ResetStatusUp();
            player.Rewind(GuiManager.StatusUpClip);
            player.Play(GuiManager.StatusUpClip);
        }
    }

    public void addItemLogList(string str, ItemDataSet.RareNameId itemRareNameId, bool isTreasureBox, int extraEffect) =>
        m_itemDropGetEffect.Add(str, itemRareNameId, isTreasureBox, extraEffect);

    public void startBurstSkillEffect(int skillId)
    {
        // Only a skill marked as elemental charge gets the banner; for other skills, or an unknown
        // id, nothing happens.
        if (Game.isEnableBurstSkill() && m_effectBurstControl.Live() && Game.getSkillDataSetFromAll(skillId) is { m_isElementalCharge: true } skill)
        {
            m_effectBurstControl.start(skill.m_name);
        }
    }

    public void changeBattleMode(bool battle)
    {
    }

    /// <summary>A player who is hit while doing nothing gets the attacker as the target.</summary>
    public void startDamageMeEffect(int attackGroupId, int attackCharaId)
    {
        // A valid target that the player chose is kept. An attacker who is not found gives null,
        // and null > 0 is false, so it is not selected, and neither is one without HP.
        if (Game is { m_controlMode: GameDataSet.CTRLMODE_NORMAL } && !Game.isBattleMode()
            && !(Game.m_nowTargetUserSelect && ORVMobileTypes.IsValidCharacterId(Game.m_nowTargetId))
            && Objects.getChara(attackGroupId, attackCharaId)?.getNowHP() > 0)
        {
            Objects.setSelect(attackGroupId, attackCharaId, userSelect: true);
        }
    }

    public void startDamageTgtEffect()
    {
    }

    private void OpenBurstBanner()
    {
        // Without a UI root the field stays as it is, and without a template it becomes null.
        if (ZQUITools.FindUIRoot(safearea: false) is { } root)
        {
            m_effectBurstControl = Template.Find(EffectBurst.Path)?.Open(root).Get<EffectBurst>();
        }
    }
}
