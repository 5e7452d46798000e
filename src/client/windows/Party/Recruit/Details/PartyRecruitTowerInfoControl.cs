/*
 * Shows a tower's picture and description in a window with one close button. The module
 * initializer registers a builder under Path, and the control it makes stays without title, text
 * or picture until InitData fills them. The button only runs the window's OnClose, whose handler
 * destroys the root node, so every way of closing ends there.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>What there is to know about a tower.</summary>
public sealed class PartyRecruitTowerInfoControl : WindowView
{
    public const string Path = "Party/PartyRecruitTowerInfoDialog";

    private const string Folder = "map2D/map_";
    private const int PictureWidth = 640, PictureHeight = 200;

    private static readonly WindowSize s_size = new(700, 560);

    private readonly Picture m_texBG;
    private readonly Label m_text;

    private PartyRecruitTowerInfoControl(Node root) : base(root.Window("", s_size))
    {
        m_texBG = Window.Body.Picture("Picture", null, PictureWidth, PictureHeight);
        m_text = Window.Body.ScrollColumn("Reading").Content.Paragraph("Text");
        Window.Footer.Button("Close", Texts.MES_INDEX_PT_RECRUIT_CLOSE_BTN_LABEL, ButtonKind.Yes).OnClick.Add(() => Window.OnClose.Run());
        Window.OnClose.Add(() => Scene.Destroy(root));
    }

    public void InitData(string name, string info, int towerId)
    {
        Window.Title!.Text = name;
        m_text.Text = info;
        // Tower 7 loads "map2D/map_7"; when nothing loads for the id, the default background takes
        // its place.
        m_texBG.Texture = ZQResources.Load<Texture>($"{Folder}{towerId}", isUsedLocalizeAssets: true)
            ?? ZQResources.Load<Texture>(FinderContent.DEFAULT_BG);
        // This shows the band from a quarter to three quarters of the height at full width, and it
        // applies to the default background as well.
        m_texBG.UvRect = new(0, 0.25f, 1, 0.5f); // the pictures are nearly square
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PartyRecruitTowerInfoControl(root)));
}
