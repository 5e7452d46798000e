/*
 * Follows Game.isCastingAnimMeter in each frame to show or hide the button, and passes a press to
 * the bar, which sends the cancel request.
 */
namespace yxMobile;

/// <summary>The button that breaks off the own cast. It is there while the cast's bar runs.</summary>
public sealed class SkillCancelBtn : Behaviour
{
    private readonly ShortcutControl _bar;
    private readonly Button m_CancelBtn;
    private bool m_isCancelableSkill;

    internal SkillCancelBtn(Flow place, ShortcutControl bar)
    {
        _bar = bar;
        m_CancelBtn = place.Button("CancelCast", Texts.SKILL_STOP_CASTING, icon: "glyph_cancel", height: Sizes.TouchLeast)
            .Aligned(Pivot.Centre).InField().Silent();
        m_CancelBtn.OnClick.Add(OnClickButton);
        Hide();
    }

    /// <summary>
    /// The flag and the visibility are set together here and in Hide, so neither can drift from the
    /// other.
    /// </summary>
    public void Show() => m_CancelBtn.Node.Active = m_isCancelableSkill = true;

    public void Hide() => m_CancelBtn.Node.Active = m_isCancelableSkill = false;

    public void OnClickButton()
    {
        if (m_isCancelableSkill)
        {
            _bar.OnClickSkillCancel();
        }
        else
        {
            ControlSounds.Play(CSEManager.JoyConSE.CursorNG);
        }
        // Hides at once against a second press; the next Frame brings the button back if the
        // cast's bar still runs.
        Hide();
    }

    protected override void Frame()
    {
        if (Game.isCastingAnimMeter())
        {
            Show();
        }
        else
        {
            Hide();
        }
    }
}
