/*
 * Keeps the panel above the action button in step with the game by rebuilding it from the game
 * state in each frame of the main mode. Frame first refreshes the name of the automatic skill,
 * then decides whether the target panel shows, and last fills its lines for the selected target.
 * Two states share that panel: a stop sign while the player cannot act in a fight, and otherwise
 * the icon of the pending action. The icon has a say in visibility too, since setIcon reports
 * whether there is one.
 */
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>Above the action button: on whom it would act and how, and the name of the skill that it offers.</summary>
public sealed class ActionButtonInfo : Behaviour
{
    private const int IconSize = 24, QuestFulfilled = 4;
    private const float PulseSeconds = 0.3f;
    private const string StopSign = "MARK_STOP";

    private readonly Node m_targetInfoObj;
    private readonly Sprite m_iconSprite;
    private readonly NameLabel m_targetLabel;
    private readonly Label _actionLabel, m_questLabel, m_autoSelectLabel;
    private readonly ColourTween m_tweenColor;

    internal ActionButtonInfo(Flow place)
    {
        m_autoSelectLabel = place.Text("AutoSkill", style: TextStyle.Button).Aligned(Pivot.Right);
        m_tweenColor = m_autoSelectLabel.Node.Add(new ColourTween { From = Tones.OnInk.Main, To = Tones.Reward, Loop = Loop.ThereAndBack, Duration = PulseSeconds });
        Flow info = place.Row("TargetInfo", Sizes.Small).On(Ground.Paper).Padded(Sizes.Base, Sizes.Small).Aligned(Pivot.Right);
        m_targetInfoObj = info.Node;
        m_iconSprite = info.Icon("Icon", StopSign, IconSize).Aligned(Pivot.Centre);
        Flow lines = info.Column("Lines", 0);
        m_targetLabel = new(lines.Text("Target", style: TextStyle.Small));
        _actionLabel = lines.Text("Action", style: TextStyle.Small, tone: Tone.Bad);
        m_questLabel = lines.Text("Quest", style: TextStyle.Small, tone: Tone.Good);
        m_targetInfoObj.Active = false;
    }

    /// <summary>
    /// Selecting a near monster and approaching count even in a fight; the other modes need peace
    /// and the game's word that instructions are displayed. Casting rules out both.
    /// </summary>
    public bool isTargetInfo() => Game is { m_nowCasting: false } && ActionButtonControl.IsInView(Game)
        && (Game.m_tgtActMode is TGTACT_MODE_NEAR_MONSTER_SELECT or TGTACT_MODE_APPROACH || (!Game.isBattleMode() && Game.isActionInstructionDisp()));

    public void setAutoSkillName()
    {
        CAutoSkill.ActionSkill offer = Game.m_autoSkill.getActionSkill();
        // The empty offer has an empty name, and Show hides a label without text, so no separate
        // test for an offer is needed.
        Show(m_autoSelectLabel, Game.m_controlMode == CTRLMODE_NORMAL && ActionButtonControl.IsInView(Game) ? offer.m_name : "");
        m_tweenColor.Enabled = offer.m_elementalCharge;
        // During a burst offer the tween runs the colour of this label, so a fixed colour is set
        // only for the other offers.
        if (!offer.m_elementalCharge)
        {
            m_autoSelectLabel.Colour = offer.m_skillEffectType switch
            {
                SkillDataSet.SKILL_EFFECT_TYPE_HEAL => Tones.Offers.Heal,
                SkillDataSet.SKILL_EFFECT_TYPE_DAMAGE => Tones.Offers.Damage,
                SkillDataSet.SKILL_EFFECT_TYPE_STATUS => Tones.Offers.Status,
                _ => Tones.OnInk.Main,
            };
        }
    }

    /// <param name="spriteName">Null for the icon of the pending action.</param>
    /// <returns>False when there is none.</returns>
    public bool setIcon(string? spriteName)
    {
        // The switch binds tighter than ??, so a given name wins without a look at the mode. The
        // first arm has to stay on top: a player who cannot act gets the stop sign whatever action
        // is pending.
        m_iconSprite.SpriteName = spriteName ?? Game.m_tgtActMode switch
        {
            _ when !Game.m_myStatus.isActable() => StopSign,
            TGTACT_MODE_BATTLE => "ICN_ACTION_BATTLE",
            TGTACT_MODE_PLSTATUS => "ICN_ACTION_TALK",
            TGTACT_MODE_TALK_NPC => "ICN_ACTION_BALLOON",
            TGTACT_MODE_NEAR_MONSTER_SELECT => "ICN_OP_TARGET_MONSTER",
            TGTACT_MODE_APPROACH => "BT_MAIN_AUTORUN",
            _ => "",
        };
        return m_iconSprite.SpriteName.Length > 0;
    }

    protected override void Frame()
    {
        if (Game is not { m_nowGameMode: GAMEMODE.MAIN })
        {
            return;
        }
        setAutoSkillName();
        bool isStopped = !Game.m_myStatus.isActable() && Game.m_controlMode == CTRLMODE_NORMAL && Game.isBattleMode()
            && Options.getAutoSkillType() != CAutoSkill.TypeOff;
        m_targetInfoObj.Active = isStopped ? setIcon(StopSign) : isTargetInfo() && setIcon(null);
        // A null target empties the three lines, which leaves the stop sign standing alone.
        ShowTarget(Game, isStopped ? null : Objects.getSelect());
    }

    private static void Show(Label label, string text)
    {
        label.Text = text;
        label.Node.Active = text.Length > 0;
    }

    private void ShowTarget(GameDataSet game, DrawObjectManagerObject? target)
    {
        m_targetLabel.Text = target is null ? "" : NameLabel.OrViewId(target.m_name, target.m_platformViewId);
        bool endsQuest = game.m_tgtActMode == TGTACT_MODE_TALK_NPC && target?.isNPC() == true && target.m_questIcon == QuestFulfilled;
        // Marks a target that a press would attack while no fight is on yet: either assault mode
        // is set, or the target lies within the minimum battle range.
        bool attacks = game.m_tgtActMode == TGTACT_MODE_BATTLE && !game.isBattleMode() && target is not null
            && (Options.isActionAssultMode() || MyCharacterController.checkMinBattleRange(target, game.m_myPos));
        Show(m_questLabel, endsQuest ? Texts.MES_INDEX_ACTION_BTN_NAVI_QUEST_SATISFTY : "");
        Show(_actionLabel, attacks ? Texts.MES_INDEX_SP_31701 : "");
    }
}
