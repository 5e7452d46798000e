/*
 * Fills the page with a waiting mark and holds the key focus while it is shown. Started takes the
 * focus the first time, and TurnedOn takes it again whenever the page comes back later.
 */
namespace yxMobile;

/// <summary>The page while the gacha is on its way. It keeps the keys.</summary>
public sealed class DressUpGachaFirstLoadingControl : Behaviour
{
    private bool m_started;

    public required ZQUIKeyNavigation m_keyNavigation { get; init; }

    public static DressUpGachaFirstLoadingControl Create(Flow pages)
    {
        Flow page = pages.Column("Loading").Holding(Pivot.Centre).Grow();
        page.Node.Waiting(depth: page.Depth + 1);
        page.Node.Get<Widget>()!.Touch();
        // Must come before the navigation is fetched from the node below, which counts on finding
        // it there.
        page.Node.Steered();
        return page.Node.Add(new DressUpGachaFirstLoadingControl { m_keyNavigation = page.Node.Get<ZQUIKeyNavigation>()! });
    }

    protected override void TurnedOn()
    {
        // A turn-on before Started is passed over, since Started takes the focus itself.
        if (m_started)
        {
            m_keyNavigation.SetFocus();
        }
    }

    protected override void Started()
    {
        m_started = true;
        m_keyNavigation.SetFocus();
    }
}
