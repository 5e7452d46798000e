/*
 * Polls the prize list in each frame and enables the button only while a checked prize has a
 * non-empty id, so clearing the choice disables it again.
 */
namespace yxMobile;

/// <summary>Can be pressed while a prize is chosen.</summary>
public sealed class GachaBonusGetButton : Behaviour
{
    public required GachaBonusSelectControl m_bonusSelectControl { get; init; }

    public required Button m_uiButton { get; init; }

    protected override void Started() => m_uiButton.IsEnabled = false;

    protected override void Frame()
    {
        bool chosen = m_bonusSelectControl.GetSelectedGachaItemId().Length > 0;
        if (m_uiButton.IsEnabled != chosen)
        {
            m_uiButton.IsEnabled = chosen;
        }
    }
}
