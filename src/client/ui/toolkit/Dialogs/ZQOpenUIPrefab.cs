/*
 * Gives buttons ways to open or toggle a template, with the depth and single-copy settings kept in
 * its fields. Opening ends in OpenPrefab2, which passes those fields to ZQUITools. The VH methods
 * first choose between a portrait and a landscape template by IsPortrait, and the short forms pass
 * a null parent.
 */
namespace yxMobile;

/// <summary>Opens templates from buttons.</summary>
[Spare]
public sealed class ZQOpenUIPrefab : Behaviour
{
    public int m_depth;

    /// <summary>Counts the depth from the parent's instead of the template's own.</summary>
    public bool m_relayDepth;

    /// <summary>Never a second copy.</summary>
    public bool m_once = true;

    private ZQResolutionSettings? m_zqResoSettings;

    /// <summary>
    /// False until Started has found the settings, or if they are gone, so the landscape template
    /// is then chosen.
    /// </summary>
    private bool IsPortrait => m_zqResoSettings.Live() && m_zqResoSettings.IsPortrait;

    public void OpenPrefab(Template template) => OpenPrefab2(null, template);

    public void OpenPrefab2(Node? parent, Template template) => ZQUITools.OpenPrefab(parent, template, m_once, m_relayDepth, m_depth);

    public void OpenPrefabVH(Template portrait, Template landscape) => OpenPrefab2(null, IsPortrait ? portrait : landscape);

    public void OpenPrefabVH2(Node? parent, Template portrait, Template landscape) => OpenPrefab2(parent, IsPortrait ? portrait : landscape);

    public void TogglePrefab(Template template) => TogglePrefab2(null, template);

    /// <summary>Opens it, or closes the open one if that can be closed so.</summary>
    public void TogglePrefab2(Node? parent, Template template)
    {
        if (ZQUITools.GetOpenedPrefab(parent, template) is { } open)
        {
            // Closing needs a ZQToggleClose on the open node; without one the window stays open
            // and no second is opened.
            open.Get<ZQToggleClose>()?.OnCloseButton();
        }
        else
        {
            OpenPrefab2(parent, template);
        }
    }

    public void TogglePrefabVH(Template portrait, Template landscape) => TogglePrefab2(null, IsPortrait ? portrait : landscape);

    public void TogglePrefabVH2(Node? parent, Template portrait, Template landscape) => TogglePrefab2(parent, IsPortrait ? portrait : landscape);

    protected override void Started() => m_zqResoSettings = ZQUITools.FindResolutionSettings();
}
