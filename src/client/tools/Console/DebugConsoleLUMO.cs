/*
 * Shows the latest log lines in a clipped label on a plate of two possible heights. Register files
 * Build under Path when the module loads; Build assembles the nodes, and Created then gives plate,
 * clip and text their first layout. Add does not consult the filter switches, so whoever adds
 * lines has to ask the isFilter methods first.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The log on the screen, with a switch for each kind of line.</summary>
public sealed class DebugConsoleLUMO : Behaviour
{
    public const string Path = "Debug/DebugConsoleLUMO";

    private const int Width = 620;
    private const int LowHeight = 120;
    private const int FullHeight = 477;
    private const int MostLines = 100;
    private const int TextInside = 16;

    public required Widget m_window;
    public required Widget m_console;
    public required Toggle m_filterInfo;
    public required Toggle m_filterWarning;
    public required Toggle m_filterError;
    public required Toggle m_toggleWindow;

    /// <summary>Stands on the lower edge and grows upward.</summary>
    public required Label m_text;

    private readonly Queue<string> _lines = [];

    public bool isFilterInfo() => m_filterInfo.Value;

    public bool isFilterWarning() => m_filterWarning.Value;

    public bool isFilterError() => m_filterError.Value;

    /// <summary>
    /// Only the opacity changes, so lines added while the window is hidden are there when it shows
    /// again.
    /// </summary>
    public void ShowDebugconsole(bool f) => m_window.Alpha = f ? 1 : 0;

    public void TapCloseButton() => ShowDebugconsole(false);

    /// <summary>Low or high.</summary>
    public void ToggleTriangleButton()
    {
        m_console.SetSize(Width, m_toggleWindow.Value ? LowHeight : FullHeight);
        Panel text = m_text.Node.GetAbove<Panel>()!;
        // The plate hangs from its top edge, so its centre lies half its height below. At the low
        // height of 120 the clip is 588 by 88 around y -60, and its lower left corner (-294, -104)
        // is exactly where the label is put next.
        text.BaseClip = new(0, -m_console.Height / 2, Width - 2 * TextInside, m_console.Height - 2 * TextInside);
        m_text.Node.LocalPosition = new(TextInside - Width / 2, TextInside - m_console.Height, 0);
    }

    public void Add(string line)
    {
        // Room is made before adding, so at most 100 entries remain; an entry with line breaks
        // counts as one.
        while (_lines.Count >= MostLines)
        {
            _lines.Dequeue();
        }
        _lines.Enqueue(line);
        m_text.Text = string.Join('\n', _lines);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, Build);

    private static void Build(Node root)
    {
        root.Panel(20000);
        // The x is 310 + 16 - 640 = -314, so the left edge of the 620 wide plate comes to -624.
        Node window = root.Add("Window", Width / 2 + 16 - 640, 344);
        Widget area = window.Widget();
        area.SetSize(2, 2);
        Sprite back = window.Add("Console").Sprite("plate", 0);
        back.Pivot = Pivot.Top;
        Node clip = window.Add("Text");
        // ToggleTriangleButton finds this panel by searching upward from the label, so the label
        // has to stay below it.
        clip.Panel(20001).Clips = true;
        Label text = clip.Text("Lines", "", TextStyle.Small, Tones.OnInk.Main, 0, 0, Pivot.BottomLeft);
        text.Overflow = Overflow.FreeHeight;
        text.SetSize(Width - 2 * TextInside, TextStyle.Small.Line);
        // Declared ahead because the Low switch needs the view that is still being built; its
        // callback must not run before the assignment.
        DebugConsoleLUMO? view = null;
        // Places are 108 apart, so the switches stand at x 390, 498 and 606. The callback is empty
        // because the value is read from the Toggle on demand.
        Toggle Filter(string name, string sign, int place)
        {
            window.Add(name + "Sign").Sprite(sign, 3).At(Width / 2 + 24 + 108 * place, -20, 24, 24);
            return window.Switch(name, true, Width / 2 + 80 + 108 * place, -20, static () => { });
        }
        view = root.Add(new DebugConsoleLUMO
        {
            m_window = area,
            m_console = back,
            m_text = text,
            m_filterInfo = Filter("Info", "glyph_information", 0),
            m_filterWarning = Filter("Warning", "glyph_alert", 1),
            m_filterError = Filter("Error", "glyph_cancel", 2),
            m_toggleWindow = window.Switch("Low", false, Width / 2 + 80, -66, () => view!.ToggleTriangleButton()),
        });
        window.IconButton("Close", "glyph_close", ButtonKind.Plain, Width / 2 + 36, -112, view.TapCloseButton, Sizes.SmallButton);
    }

    /// <summary>
    /// The Low switch starts off, so the console opens at the full height of 477.
    /// </summary>
    protected override void Created() => ToggleTriangleButton();
}
