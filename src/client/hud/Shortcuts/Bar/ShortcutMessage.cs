/*
 * Times a press and puts the slot's hint on the plate once it has lasted long enough. setMessage
 * picks the hint and sets the timer, Frame advances it, and clearMessage or the time limit ends
 * it. Without a hint to show, a fight brings up the text of the action skill, and an empty text
 * hides the plate. Frame also tells the bar whether the slots show their names.
 */
namespace yxMobile;

/// <summary>Tells what a slot does while it is held; in a fight, else what the action button offers.</summary>
public sealed class ShortcutMessage : Behaviour
{
    /// <summary>Seconds of a press.</summary>
    private const float MESSAGE_DISP_START = 0.8f, MESSAGE_DISP_MAX = 15;
    private const int Width = 480;

    private readonly ShortcutControl _bar;
    private readonly Flow _plate;
    private readonly Label m_messageLabel;
    private string _hint = "";
    private bool m_isPressed;
    private float m_pressTimer;

    internal ShortcutMessage(Flow place, ShortcutControl bar)
    {
        _bar = bar;
        _plate = place.Column("Hint").On(Ground.Plate).Wide(Width).Aligned(Pivot.Centre);
        m_messageLabel = _plate.Paragraph("Text", style: TextStyle.Small);
        _plate.SetShown(false);
    }

    public bool IsShown => _plate.Node.Active;

    /// <param name="always">Shows the hint at once.</param>
    public void setMessage(bool pressed, int id, bool always)
    {
        // Starting at the threshold makes the next Frame show the hint; starting at 0 makes it
        // wait 0.8 seconds.
        m_pressTimer = always ? MESSAGE_DISP_START : 0;
        // Cleared first, so that a slot without a hint also ends the press before it.
        m_isPressed = false;
        if (ShortcutManager2.getInstance().getShortcutData(id) is { } slot && HintOf(slot) is { } hint)
        {
            _hint = hint;
            m_isPressed = pressed;
        }
    }

    /// <summary>
    /// Can end a press but not begin one: it goes on while the mouse button or a touch is still
    /// down.
    /// </summary>
    public void clearMessage() => m_isPressed &= InputPoller.GetMouseButton(0) || InputPoller.CountPoint > 0;

    protected override void Frame()
    {
        // A normal press held on shows its hint from 0.8 to 15 seconds, then drops it even if
        // still held.
        m_isPressed &= m_pressTimer < MESSAGE_DISP_MAX;
        m_pressTimer += m_isPressed ? FrameTime.Delta : 0;
        bool isHeld = m_isPressed && m_pressTimer >= MESSAGE_DISP_START && _hint.Length > 0;
        m_messageLabel.Text = isHeld ? _hint : Game.isBattleMode() ? Game.m_autoSkill.getActionSkillInfoStr() : "";
        _plate.Node.Active = m_messageLabel.Text.Length > 0;
        _bar.ShowShortcutName(isHeld || _bar.m_isActiveShortcut);
    }

    /// <summary>
    /// Null means nothing to press for. The empty text of an emote does start a press, but Frame
    /// does not count it as held, so no hint appears.
    /// </summary>
    private static string? HintOf(ShortcutManager2.ShortcutData slot)
    {
        return slot.m_type switch
        {
            ShortcutManager2.SHORTCUT_TYPE_ITEM => ShortcutItem.ItemOf(slot)?.getComment(ItemDataSet.COMMENT_FLAG_BASIC),
            ShortcutManager2.SHORTCUT_TYPE_SKILL => Game.getSkillDataSetFromAll(slot.m_id)?.m_skillInfo,
            ShortcutManager2.SHORTCUT_TYPE_EMOTE when Game.GetEmoteData(slot.m_id) is not null => "",
            _ => null,
        };
    }
}
