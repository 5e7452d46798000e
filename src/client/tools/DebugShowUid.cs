/*
 * Fills a label with the BaseUid of the account, except when the build setting is
 * BUILD_CONNECT_REAL. Started finds and empties the label, and Frame tries in each frame until it
 * holds a text.
 */
namespace yxMobile;

/// <summary>Writes the player's id on the screen, for pictures that testers take.</summary>
[Spare]
public sealed class DebugShowUid : Behaviour
{
    public Label? m_label;

    public void ToggleLabelEnabled()
    {
        if (m_label.Live())
        {
            m_label.Enabled = !m_label.Enabled;
        }
    }

    protected override void Started()
    {
        m_label ??= Node.Get<Label>();
        if (m_label.Live())
        {
            // The empty text tells Frame that the id is still to be written.
            m_label.Text = "";
            m_label.AnchorTo(ZQUITools.FindUIRoot(false));
        }
    }

    protected override void Frame()
    {
        if (m_label.Live() && m_label.Text.Length == 0 && AppInfo.buildSetting != AppInfo.BUILD_TYPE.BUILD_CONNECT_REAL)
        {
            m_label.Text = Game.m_portalAccount.BaseUid;
        }
    }
}
