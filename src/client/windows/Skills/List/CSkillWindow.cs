/*
 * Runs the skill window: it decides whether a skill can be used now and carries out the clicks
 * that the view reports. OnSkillClickNotice only stores a click; the next proceed acts on it,
 * closes the layer and, for the skill tree, opens that window afterwards. m_selectCommand and
 * m_skillClickType carry the click over that gap, and Open resets both. Rows are named by their
 * index in the sorted list of visible skills, so an index holds only until that list is sorted
 * anew.
 */
using static yxMobile.SkillWindowControl;

namespace yxMobile;

/// <summary>The skills of the character: use one, put one on a shortcut, or go on to the skill tree.</summary>
public sealed class CSkillWindow() : WindowLayer<SkillWindowControl>(GameDataSet.CTRLMODE_SKILL_WINDOW, "SkillWindow")
{
    private const int NoRow = -1, NoSkill = -1;

    /// <summary>The row that was picked for use.</summary>
    private int m_selectCommand = NoRow;

    /// <summary>The click that the next frame carries out.</summary>
    private ClickType m_skillClickType = ClickType.None;

    public static Colour getSkillRecastBarColor(SkillDataSet skill) => skill.m_skillEffectType switch
    {
        SkillDataSet.SKILL_EFFECT_TYPE_NONE => Tones.Recasts.None,
        SkillDataSet.SKILL_EFFECT_TYPE_HEAL => Tones.Recasts.Heal,
        SkillDataSet.SKILL_EFFECT_TYPE_DAMAGE => Tones.Recasts.Damage,
        SkillDataSet.SKILL_EFFECT_TYPE_STATUS => Tones.Recasts.Status,
        SkillDataSet.SKILL_EFFECT_TYPE_ETC => Tones.Recasts.Other,
        _ => Tones.Recasts.None,
    };

    /// <returns>Why the skill of a row cannot be used now; empty when it can.</returns>
    public static string updateSkillStatus(int index) =>
        SkillAt(index) is { } skill ? RefusalOf(skill) : "";

    /// <summary>Uses the skill of a row. One that waits behind the running cast is taken back instead.</summary>
    public static void skillGetSetUp(int index)
    {
        // Leaves when the row has no skill, and also when its skill has the id -1.
        if (SkillAt(index) is not { m_id: not NoSkill } skill)
        {
            return;
        }
        // Both parts are needed: a different skill chosen during a cast still goes to the server
        // as a new request.
        if (Game.isCastingAnimMeter() && Attacks.getSkillStackId() == skill.m_id)
        {
            Attacks.initSkillStackData();
            return;
        }
        Requests.clientActionCommandNotify(Game.m_myPos, Game.getJumpCounter(), ActionGroup.Skill, skill.m_id, skill.m_targetType, skill.m_name);
    }

    public override bool keyEventProceed(MultiKeyInput mkeyInput) => true;

    public override bool proceed(float oneFrameSpeed)
    {
        // Read before procedSkillWindow, which sets the click type back to None. The tree is
        // opened after that call, when this layer has been closed.
        bool toSkillTree = m_skillClickType == ClickType.Skilltree;
        procedSkillWindow();
        if (toSkillTree)
        {
            Game.openSkillTreeWindow();
        }
        return true;
    }

    public void OnSkillClickNotice(ClickType type, int index)
    {
        // A selection that is refused is dropped and the window stays open, while its row shows
        // the reason. The other clicks carry no row and are not checked.
        if (type == ClickType.None || (type == ClickType.Select && updateSkillStatus(index).Length > 0))
        {
            return;
        }
        if (type == ClickType.Select)
        {
            m_selectCommand = index;
        }
        m_skillClickType = type;
    }

    /// <summary>The skills have come anew while the window may be open: its rows are places in their list. A click on an old row is dropped.</summary>
    public void ShowNewSkills()
    {
        if (View is { } view)
        {
            m_selectCommand = NoRow;
            // Only a selection depends on a row. A pending Back or Skilltree means the same after
            // the change, so it is kept.
            m_skillClickType = m_skillClickType == ClickType.Select ? ClickType.None : m_skillClickType;
            // The sort has to come first, because Follow looks the skills up by their new places.
            Game.sortSkillViewList();
            view.Follow(Game.getSkillListViewNum());
        }
    }

    internal static SkillDataSet? SkillAt(int index) => ShortcutManager2.getInstance().getSkillDataSet(index);

    protected override SkillWindowControl Open(int param)
    {
        m_selectCommand = NoRow;
        m_skillClickType = ClickType.None;
        SkillWindowControl view = OpenTemplate(SkillWindowControl.Path);
        view.OnClickNotice = OnSkillClickNotice;
        // Back becomes a click notice too, so the layer closes from proceed as it does for the
        // other clicks.
        view.Window.OnBack.Set(view.OnClickBack);
        if (Game.m_gameMenu.m_menuNavi.m_mode == MenuNavi.Mode.SkillButton)
        {
            view.openDialog(Texts.GUIDE_SKILLS, Texts.DIALOG_OK);
        }
        Game.setShortcutMoveFlag(true);
        Game.m_gameMenu.SetMenuWindowDisp(bDisp: false, bDispMenu: false, bDispChat: false);
        // Sorted before the rows are made, as each row resolves its index to a skill while it is
        // being filled.
        Game.sortSkillViewList();
        view.makeList(Game.getSkillListViewNum());
        return view;
    }

    /// <summary>
    /// The shortcuts may have been changed through the registration window, so they are saved on
    /// leaving.
    /// </summary>
    protected override void Closed() => ShortcutManager2.getInstance().save(saveServerMode: true);

    private static string RefusalOf(SkillDataSet skill)
    {
        // The first reason that applies is the one shown, so the order sets the priority: a
        // silenced character who also lacks MP reads about the silence.
        return !Game.m_myStatus.isActable() ? Texts.SKILL_NOT_NOW
            : Game.m_myStatus.isSilence() ? Texts.SKILL_SILENCED
            : !Game.checkSkillDowntime(skill.m_id) ? Texts.SKILL_COOLS_DOWN
            : !Game.checkElementalCharge(skill.m_id) ? Texts.SKILL_LITTLE_CHARGE
            : !Game.checkSkillNeedMana(skill) ? Texts.SKILL_LITTLE_MP
            : !Game.checkSkillNeedHp(skill) ? Texts.SKILL_LITTLE_HP
            : skill.m_isOffSkill ? Texts.SKILL_SWITCHED_OFF
            : !Reaches(Game, skill) ? Texts.MES_INDEX_SP_03808
            : "";
    }

    private static bool Reaches(GameDataSet game, SkillDataSet skill)
    {
        // No distance is measured for a skill on oneself, for one with the sub-target type
        // SELECT_ON, or for a negative range.
        if (skill.m_targetType == GameDataSet.SKILLTGT_TYPE_SELF || skill.m_subTargetType == GameDataSet.SKILLSUBTGT_TYPE_SELECT_ON
            || skill.m_targetRange < 0)
        {
            return true;
        }
        // Having no target, or one of the wrong kind, gives the same refusal as being too far
        // away.
        if (Objects.getSelect() is not { } target || !target.okTargetType(skill.m_targetType))
        {
            return false;
        }
        float distance = target.calcAttackDist(game.m_myPos, game.m_myModelAddBattleRadiusXZ);
        // The cast drops the fraction: with a range of 5, a distance of 5.9 counts as 5 and
        // reaches, while 6.0 does not. An infinite distance is let through before the cast, which
        // has no meaningful result for it.
        return float.IsInfinity(distance) || skill.m_targetRange >= (int)distance;
    }

    private void procedSkillWindow()
    {
        if (m_skillClickType == ClickType.None)
        {
            return;
        }
        // Cleared before the click is acted on, so that one click is carried out once.
        m_skillClickType = ClickType.None;
        // Only a selection sets a row; Back, Close and Skilltree normally find NoRow here and go
        // straight to closing.
        if (m_selectCommand != NoRow)
        {
            skillGetSetUp(m_selectCommand);

            // The skill may have opened the choice of a target, which then has the input.
            if (Game.getCurrentExclusiveLayer() == this)
            {
                Game.changeControlMode(GameDataSet.CTRLMODE_NORMAL);
            }
            else
            {
                Game.m_gameMenu.SetMenuWindowDisp(bDisp: false, bDispMenu: false, bDispChat: false);
            }
        }
        closeLayer();
    }
}
