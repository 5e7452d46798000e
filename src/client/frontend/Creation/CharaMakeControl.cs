/*
 * Registers, when the module loads, the layout of the creation screen as a template under Path,
 * and switches the built screen between a waiting message and the owner's present step. Each Show
 * destroys the old page and, when there is nothing to wait for, has ShowStep fill a new one, so
 * nothing kept on a page outlives the next call. The title, the buttons and the focus scope belong
 * to the template and stay.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The view of the making of a character: one step at a time beside the figure on its stone.</summary>
public sealed partial class CharaMakeControl : BaseFrameBehaviour
{
    public const string Path = "CharaSel/CharaMake";

    /// <summary>
    /// Y counts upwards from the middle of the panel: ButtonY lays the lower edge of the buttons
    /// WindowInside above the panel's own lower edge, -280.
    /// </summary>
    private const int Width = 420, Height = 560, ButtonY = Sizes.WindowInside + (Sizes.Button - Height) / 2, ButtonWidth = (Inner - Sizes.BetweenButtons) / 2;

    private Node? _page;

    /// <summary>Null in a picture of the screen alone.</summary>
    public CCharaMakeWindow? Owner { get; set; }

    public required Node m_window, m_waiting;
    public required Label m_title, m_waitMessage;
    public required Button m_back, m_next;

    /// <summary>
    /// The window is inactive during a wait, so the screen then has no focus even with its scope on
    /// top.
    /// </summary>
    public override bool CheckFocus() => Node.Get<FocusScope>()!.IsTop && m_window.Active;

    /// <summary>Shows the present step of the owner.</summary>
    /// <param name="wait">What the player waits for; empty to let them choose.</param>
    public void Show(string wait)
    {
        m_window.Active = wait.Length == 0;
        m_waiting.Active = wait.Length > 0;
        m_waitMessage.Text = wait;
        Scene.Destroy(_page);
        if (wait.Length > 0 || Owner is null)
        {
            return;
        }
        _page = m_window.Add("Page");
        // ShowStep returns the node where keys begin on this page; it replaces the Next button
        // that the template gave the scope.
        Node.Get<FocusScope>()!.First = ShowStep(_page, Owner);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Panel().Fill();
        root.Add<FigureStage>();
        Widget land = root.Add("Land").Widget(-5).Fill();
        land.Touch();
        // Two units wide from -1 to 1, this widget has its middle on the left edge of the screen
        // at half height. The window hung on it thus begins ScreenEdgePage from that edge.
        Widget side = root.Add("Side").Widget();
        side.SetSize(2, 2);
        side.Left = new(root, 0, -1);
        side.Bottom = new(root, 0.5f, -1);
        Node window = side.Node.Add("Window", Sizes.ScreenEdgePage + Width / 2);
        window.InkPanel(Width, Height);
        Label title = window.Text("Title", "", TextStyle.Title, Tones.OnInk.Main, Sizes.WindowInside - Width / 2, Height / 2 - 36, Pivot.Left);
        window.Divider(0, Height / 2 - 65, Width - 2 * Sizes.WindowInside);
        Button back = window.TextButton("Back", Text("HINT_BACK"), ButtonKind.Plain, -ButtonWidth / 2 - Sizes.Small, ButtonY, ButtonWidth, static () => { }, "glyph_chevron-left");
        Button next = window.TextButton("Next", "", ButtonKind.Yes, ButtonWidth / 2 + Sizes.Small, ButtonY, ButtonWidth, static () => { });
        Node waiting = root.Add("Waiting", 0, -250);
        waiting.Waiting(0, 46);
        Label message = waiting.Text("Message", "", TextStyle.Button, Tones.OnInk.Main).Outlined();
        var screen = root.Add(new CharaMakeControl { m_window = window, m_waiting = waiting, m_title = title, m_waitMessage = message, m_back = back, m_next = next });
        land.Node.Add(new Listener { OnDrag = move => root.Get<FigureStage>()!.Turn(move.X * (UiRoot.Current?.PixelSize ?? 1)) });
        // The owner is set only after the screen is built, so it is looked up at each click;
        // without one the click does nothing.
        back.OnClick.Set(() => screen.Owner?.OnClickReturn());
        next.OnClick.Set(() => screen.Owner?.OnClickNext());
        root.Add(new FocusScope { First = next.Node });
        waiting.Active = false;
    });

    private static string Text(string label) => Util.getGameMessageFromLabel(label);
}
