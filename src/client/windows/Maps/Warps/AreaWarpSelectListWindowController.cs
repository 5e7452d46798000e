/*
 * Lists the destinations of one exit and starts the warp to the one tapped. CreateWindow opens the
 * registered template, and InitData then builds a row for each destination, sets the height and
 * gives the first row the focus. A tap reaches TapAreaWarp, which starts the warp and destroys the
 * window.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The destinations of an exit. It is as high as its rows, and scrolls from the fifth on.</summary>
public sealed class AreaWarpSelectListWindowController : WindowView
{
    public const string Path = "AreaWarp/AreaWarpSelectListWindow";

    private const int Width = 460, WholeRows = 4, RowHeight = Sizes.Button + Sizes.Small;

    /// <summary>The scrolling area fades out at both ends.</summary>
    private const int Ends = 2 * Sizes.Small;

    private readonly ScrollColumn _list;
    private readonly List<AreaWarpSelectListItem> _rows = [];

    private AreaWarpSelectListWindowController(Node root) : base(root.Window(Texts.MAP_WHERE_TO, new(Width, 0), "worldmap_telepo"))
    {
        _list = Window.Body.ScrollColumn("Destinations", Sizes.Small);
        Window.OnClose.Add(TapCloseButton);
    }

    public static AreaWarpSelectListWindowController? CreateWindow() =>
        ZQUITools.OpenPrefab(null, Template.Find(Path), addDepth: Sizes.WindowDepth)?.Get<AreaWarpSelectListWindowController>();

    public void InitData(AreaWarpData exit)
    {
        // Rows and their list are cleared together, so InitData can fill the same window again.
        _list.Content.Clear();
        _rows.Clear();
        int count = exit.m_list.Length;
        // Three rows get three row heights; seven get four and a half, and the half row shows that
        // the list goes on. Ends is added in both cases.
        _list.High((count > WholeRows ? WholeRows * RowHeight + RowHeight / 2 : count * RowHeight) + Ends);
        foreach (AreaWarpData.ListData destination in exit.m_list)
        {
            AreaWarpSelectListItem row = AreaWarpSelectListItem.Create(_list.Content, TapAreaWarp);
            row.Init(destination.m_areaWarpId, destination.m_name, destination.m_toZoneName);
            _rows.Add(row);
        }
        _list.ToTop();
        SetFocusKeyNavigation(0);
    }

    public void SetFocusKeyNavigation(int index)
    {
        // An index outside the list, such as 0 when there are no destinations, leaves the focus as
        // it was.
        if (_rows.ElementAtOrDefault(index) is { } row)
        {
            Window.Focus.First = row.Node;
        }
    }

    public void TapAreaWarp(AreaWarpSelectListItem item)
    {
        Game.startAreaWarp(item.areaWarpId, item.toZoneName);
        Close();
    }

    public void TapCloseButton() => Close();

    public void Close() => ZQUITools.DestroyGameObject(this);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new AreaWarpSelectListWindowController(root)));
}
