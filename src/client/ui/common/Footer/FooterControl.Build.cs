/*
 * Builds the footer's template: the same bar twice, once along the bottom and once along the right
 * side. The module initializer only hands the builder to Template; the nodes come into being when
 * the builder runs. It makes a ground and a grid for each bar, MakeIcons fills each grid with
 * hidden icons, and a FooterControl receives both pairs. Index 0 is the lower bar and index 1 the
 * one at the side in both arrays, and Fit and the sliding code rely on that order.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>How the bar is built.</summary>
public sealed partial class FooterControl
{
    public const string Path = "prefabs/orvLUMO/_Common/AppFooter";

    /// <summary>Its name below the safe area of the interface.</summary>
    public const string NodeName = "AppFooter";

    /// <summary>
    /// Each grid gets this many icons at once, so the indexes 0 to 5 find one and higher ones are
    /// ignored.
    /// </summary>
    public const int Most = 6;

    private const int Thick = 82, Cell = 82, Ends = 12, BelowMiddle = -92;
    private const int OverPages = 20; // and below all dialogs; windows that need the room hide it

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Panel(OverPages).Fill();
        Widget below = root.Add("Below").Widget(), beside = root.Add("Beside", 0, BelowMiddle).Widget();
        below.SetSize(Thick, Thick);
        beside.SetSize(Thick, Thick);
        below.Bottom = new(root, 0, 0);
        beside.Right = new(root, 1, 0);
        root.Add(new ZQUISwitchRotate { m_showPortrait = below.Node, m_showLandscape = beside.Node });
        // The grounds hang below the anchored nodes. Sliding changes the local position of a
        // ground only, so 0 remains its resting place.
        Sprite[] grounds = [below.Node.Add("Base").Plate(Thick, Thick), beside.Node.Add("Base").Plate(Thick, Thick)];
        Grid[] grids = [MakeIcons(grounds[0].Node, GridOrder.Across), MakeIcons(grounds[1].Node, GridOrder.Down)];
        root.Add(new FooterControl { m_base = grounds, m_grid = grids });
    });

    private static Grid MakeIcons(Node ground, GridOrder order)
    {
        Grid grid = ground.Add("Grid").Add(new Grid { Order = order, CellWidth = Cell, CellHeight = Cell, Pivot = Pivot.Centre });
        for (int i = 0; i < Most; i++)
        {
            Node node = grid.Node.Add($"Icon{i}");
            FooterIconControl icon = node.Add<FooterIconControl>();
            // A tap reaches the listener only after setItem has given the icon an index; until
            // then m_index is -1 and OnClick does nothing.
            icon.m_button = node.IconButton("Button", "", ButtonKind.Plain, 0, 4, icon.OnClick);
            icon.m_iconSprite = icon.m_button.Node.Child("Face/Icon")!.Get<Sprite>();
            icon.m_iconLabel = node.Text("Caption", "", TextStyle.Tiny, Tones.OnInk.Main, 0, -29, depth: 6);
            Node badges = icon.m_badges = node.Add("Badges", 6, 27);
            icon.m_badgeNew = MakeBadge(badges, "FOOTER_NEW", Tones.Danger);
            icon.m_badgeAlert = MakeBadge(badges, "FOOTER_ALERT", Tones.Danger);
            icon.m_badgeEvent = MakeBadge(badges, "FOOTER_EVENT", Tones.Reward);
            icon.m_badgeFever = MakeBadge(badges, "FOOTER_FEVER", Tones.Reward);
            icon.m_badgeUpdate = MakeBadge(badges, "FOOTER_UPDATE", Tones.Yes);
            icon.m_badgeNumber1Label = MakeNumber(badges, "Number1", 22);
            icon.m_badgeNumber2Label = MakeNumber(badges, "Number2", 32);
            // MakeBadge has turned its badges off already, but the two numbers are still on; this
            // hides them through setBadgeNumber(0).
            icon.setBadgeHidden();
            node.Active = false;
        }
        return grid;
    }

    private static Node MakeBadge(Node badges, string text, Colour colour)
    {
        Node badge = badges.Badge(text, Util.getGameMessageFromLabel(text), colour, 0, 0, 12).Node;
        badge.Active = false;
        return badge;
    }

    /// <summary>
    /// The coloured ground is a child of the label, so it comes and goes with the number, one depth
    /// below the digits.
    /// </summary>
    private static Label MakeNumber(Node badges, string name, int width)
    {
        Label number = badges.Text(name, "", TextStyle.Tiny, Tones.OnButton.Bright, depth: 13);
        Sprite ground = number.Node.Add("Ground").Sprite("tag", 12);
        ground.Colour = Tones.Danger;
        ground.SetSize(width, 22);
        return number;
    }

    /// <summary>The ground is as long as its icons.</summary>
    private void Fit()
    {
        for (int i = 0; i < m_grid.Length; i++)
        {
            if (m_grid[i] is not { } grid || m_base[i] is not { } ground)
            {
                continue;
            }
            // Only icons that are turned on count. Three of them give 3 * 82 + 12 = 258, so the
            // lower bar becomes 258 by 82 and the one at the side 82 by 258.
            int icons = grid.Node.Children.Count(static n => n.Active), length = icons * Cell + Ends;
            (int width, int height) = i == 0 ? (length, Thick) : (Thick, length);
            // The shadow is a widget of its own and would keep the old length if only the ground
            // were sized.
            ground.SetSize(width, height);
            ground.Node.Child("Shadow")?.Get<Widget>()?.SetSize(width, height);
            grid.Reposition();
        }
    }
}
