/*
 * Turns the game state into one of six button types and dresses the button to match. In each frame
 * updateActionButton works out whether the player can act, KindFor picks the type, and
 * setButtonType changes the face, the pressed look and the animation only when the type differs
 * from the last. The sign on top is refreshed in each frame regardless, because the target or the
 * offered skill can change while the type stays the same. KindFor is static and keeps no state, so
 * CAutoSkill calls it as well when it reports the type to the game menu.
 */
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>The face of the action button, which tells what a press would do.</summary>
public sealed class ActionButtonType : Behaviour
{
    private const float PulseSeconds = 0.5f, BurstBlinkSeconds = 0.2f;
    private const int SignSize = 68;

    /// <summary>
    /// Indexed by the number of IconType, so both lists must keep the same order: Burst2 is 3 and
    /// gives BT_OP_ELEM_BURST2. Battle (1) and Main (5) share one picture.
    /// </summary>
    private static readonly string[] m_iconSpriteNames =
        ["", "BT_OP_ACTION", "BT_OP_ELEM_BURST1", "BT_OP_ELEM_BURST2", "BT_OP_AUTOSKILL", "BT_OP_ACTION", "BT_OP_ACTION_SEL"];

    private readonly Sprite m_sprite, _sign;
    private readonly Button m_button;
    private readonly ColourTween m_tweenColor;
    private float m_animTimer;

    internal ActionButtonType(Sprite face)
    {
        m_sprite = face;
        face.Kind = SpriteKind.Sliced;
        _sign = face.Node.Add("Sign").Sprite("glyph_crossed-swords", face.Depth + 1).At(0, Sizes.ButtonLip, SignSize, SignSize);
        m_button = face.Clickable().InField().Silent();
        m_button.NormalColour = m_button.HoverColour = Tones.AsDrawn;
        m_button.DisabledColour = Tones.OnButton.Disabled;
        m_button.OnClick.Add(OnClickButton);
        m_tweenColor = _sign.Node.Add(new ColourTween { From = Tones.AsDrawn, To = Tones.Greyed, Loop = Loop.ThereAndBack, Duration = PulseSeconds });
    }

    public enum ButtonType
    {
        NORMAL, ELEMENTAL_BURST, AUTO_SKILL, ACTION, NO_ANIMATION, DISABLE
    }

    public enum IconType
    {
        Empty, Battle, Burst1, Burst2, Auto, Main, Main_Selected
    }

    public ButtonType m_buttonType { get; private set; }

    public static string GetIconSpriteName(IconType type) => m_iconSpriteNames[(int)type];

    /// <summary>An offer of the automatic skill goes before everything else.</summary>
    public static ButtonType KindFor(GameDataSet game, bool canAct)
    {
        // The offer is tested before canAct, so it shows even when the caller says that the player
        // cannot act.
        if (game.m_autoSkill.isActionSkill() && game.m_controlMode == CTRLMODE_NORMAL)
        {
            return game.m_autoSkill.getActionSkill().m_elementalCharge ? ButtonType.ELEMENTAL_BURST : ButtonType.AUTO_SKILL;
        }
        // The arms run from top to bottom: being unable to act beats the fight, and the fight
        // beats the pending action. A target to talk to therefore gives ACTION only in peace.
        return game.m_tgtActMode switch
        {
            _ when !canAct => ButtonType.DISABLE,
            _ when game.isBattleMode() => ButtonType.NO_ANIMATION,
            TGTACT_MODE_BATTLE or TGTACT_MODE_PLSTATUS or TGTACT_MODE_TALK_NPC => ButtonType.ACTION,
            >= TGTACT_MODE_TARGET_PCNPC and <= TGTACT_MODE_APPROACH => ButtonType.NORMAL,
            _ => ButtonType.NO_ANIMATION,
        };
    }

    public void OnClickButton() => Game.m_gameMenu.OnClickActionButton();

    public void setButtonType(ButtonType type, bool forced)
    {
        // Without this test the per-frame call would set m_animTimer back to 0 each time, and the
        // burst would never reach its blink.
        if (!IsOn || (type == m_buttonType && !forced))
        {
            return;
        }
        (IconType normal, IconType pressed) = type switch
        {
            ButtonType.NORMAL => (IconType.Main, IconType.Main_Selected),
            ButtonType.ELEMENTAL_BURST => (IconType.Burst1, IconType.Empty),
            ButtonType.AUTO_SKILL or ButtonType.ACTION => (IconType.Auto, IconType.Empty),
            _ => (IconType.Main, IconType.Main),
        };
        m_buttonType = type;
        m_animTimer = 0;
        m_button.PressedSprite = GetIconSpriteName(pressed);
        // A type without a pressed picture uses Empty, whose name is ""; greying the button then
        // shows the press instead.
        m_button.PressedColour = pressed == IconType.Empty ? Tones.Greyed : Tones.AsDrawn;
        m_button.IsEnabled = type != ButtonType.DISABLE;
        m_tweenColor.Enabled = type == ButtonType.AUTO_SKILL;
        ShowFace(normal);
        ShowSign();
    }

    /// <summary>The option lets the button offer something in a fight, and it does.</summary>
    internal static bool HasOffer(GameDataSet game) =>
        Options.getAutoSkillType() != CAutoSkill.TypeOff && game.m_autoSkill.isActionSkill();

    /// <summary>
    /// m_buttonType starts as NORMAL, the first value, so an unforced call for NORMAL would return
    /// early and leave the button undressed.
    /// </summary>
    protected override void Started() => setButtonType(m_buttonType, forced: true);

    protected override void Frame()
    {
        updateActionButton();
        // The timer grows only while a burst is shown, as the right side of the && is skipped for
        // other types. The two burst pictures swap after at least 0.2 seconds.
        if (m_buttonType == ButtonType.ELEMENTAL_BURST && (m_animTimer += FrameTime.Delta) >= BurstBlinkSeconds)
        {
            m_animTimer = 0;
            ShowFace(m_button.NormalSprite == GetIconSpriteName(IconType.Burst1) ? IconType.Burst2 : IconType.Burst1);
        }
    }

    private void updateActionButton()
    {
        // In a fight the button works only with an offer. In peace it works unless a cast is
        // running, and even then if the skill being cast permits an attack.
        bool canAct = Game.m_myStatus.isActable()
            && (Game.isBattleMode() ? HasOffer(Game) : !Game.m_nowCasting || Game.isSkillCanAttackOnCast(Game.m_skillCastId));
        setButtonType(KindFor(Game, canAct), forced: false);
        ShowSign();
    }

    private void ShowFace(IconType face)
    {
        // NormalSprite is set along with the visible sprite because Frame reads it to tell which
        // burst picture is up.
        m_sprite.SpriteName = m_button.NormalSprite = GetIconSpriteName(face);
        m_button.Refresh();
    }

    /// <summary>The offered skill's own icon, or a sign for the kind of action.</summary>
    private void ShowSign()
    {
        if (m_buttonType is ButtonType.AUTO_SKILL or ButtonType.ELEMENTAL_BURST)
        {
            int icon = Game.getSkillDataSetFromAll(Game.m_autoSkill.getActionSkill_SkillId())?.IconImageNo ?? (int)GuiImageIndex.IMAGE_NO.MENU_ICON_POTION;
            _sign.SpriteName = GuiImage.getItemIconSpriteName(icon);
            // While the tween pulses, the sign keeps its present colour; setting a fixed one here
            // in each frame would disturb the pulse.
            _sign.Colour = m_tweenColor.Enabled ? _sign.Colour : Tones.AsDrawn;
            return;
        }
        _sign.SpriteName = Game.m_tgtActMode switch
        {
            TGTACT_MODE_TALK_NPC => "glyph_message-text",
            TGTACT_MODE_PLSTATUS => "glyph_account",
            TGTACT_MODE_TGT_CANCEL when !Game.isBattleMode() => "glyph_close",
            _ => "glyph_crossed-swords",
        };
        // With no pending action, a selected target beyond the action range greys the sign, though
        // the button itself stays enabled.
        bool isOutOfReach = Game.m_tgtActMode == TGTACT_MODE_NONE && Objects.getSelect() is not null && !Targets.isEnableActionRange();
        _sign.Colour = m_buttonType == ButtonType.DISABLE || isOutOfReach ? Tones.Disabled : Tones.Ink;
    }
}
