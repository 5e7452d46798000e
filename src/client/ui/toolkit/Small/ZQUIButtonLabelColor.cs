/*
 * Watches the button's state in each frame and gives the label the matching pair of colours.
 * Started shows the normal pair first; after that Frame calls Show only when the state has
 * changed.
 */
namespace yxMobile;

/// <summary>Colours a label as its button's state says.</summary>
[Spare]
public sealed class ZQUIButtonLabelColor : Behaviour
{
    /// <summary>Null for the button of its own node.</summary>
    public Button? m_button;

    public Label? m_target;
    public ColorSet m_normal = new(), m_hover = new(), m_pressed = new(), m_disabled = new();

    /// <summary>
    /// The state that Frame handled last. New values in a ColorSet therefore appear only with the
    /// next change of state that selects it.
    /// </summary>
    private ButtonState m_btnState;

    protected override void Created() => m_button ??= Node.Get<Button>();

    protected override void Started() => Show(m_normal);

    protected override void Frame()
    {
        // While the button or the label is missing, the state is not recorded, so a change is
        // caught up on later.
        if (m_button.Live() && m_target.Live() && m_button.State != m_btnState)
        {
            m_btnState = m_button.State;
            Show(m_btnState switch
            {
                ButtonState.Hover => m_hover,
                ButtonState.Pressed => m_pressed,
                ButtonState.Disabled => m_disabled,
                _ => m_normal,
            });
        }
    }

    private void Show(ColorSet colours)
    {
        ZQUITools.SetLabelColor(m_target, colours.m_color);
        ZQUITools.SetLabelEffectColor(m_target, colours.m_effectColor);
    }

    public sealed class ColorSet
    {
        public Colour m_color = Tones.AsDrawn;

        /// <summary>Of the outline or shadow.</summary>
        public Colour m_effectColor = Tones.Curtain;
    }
}
