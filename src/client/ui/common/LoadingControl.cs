/*
 * Builds and drives a loading display: a bar, a flame at its end and two lines of text. Register
 * adds two templates as the module loads, alike but for the height at which they stand. Build puts
 * the nodes together and hands them to the control, whose setters then write straight to them.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>What the player sees while something loads: a bar that a flame runs along, and a line about it.</summary>
public sealed class LoadingControl : Behaviour
{
    public const string Path = "prefabs/orvLUMO/_Common/Loading/Loading", Path2 = Path + "2";

    private const int Width = 520, Height = 14, AtFoot = -290, Flame = 30;
    private const float FlameFrom = 0.2f;

    public required Node m_progressBar;

    /// <summary>The flame at the bar's end.</summary>
    public required Node m_blur;

    public Label? m_infoLabel;
    public Label? m_debugLabel;

    private Gauge? _gauge;

    /// <returns>False when there is no place for it.</returns>
    public bool setInfoText(string text) => Write(m_infoLabel, text);

    public bool setDebugText(string text) => Write(m_debugLabel, text);

    /// <param name="percent">Hundredths of one.</param>
    public void setViewProgress(int percent)
    {
        // 10000 makes a full bar; anything below 1 gives 0 and anything above 10000 stays at 1, so
        // bar and flame cannot leave their ends.
        float share = percent < 1 ? 0 : Math.Min(percent / 10000f, 1);
        (_gauge ??= m_progressBar.GetBelow<Gauge>(true))?.Set(share);
        m_blur.Active = share > FlameFrom;
        // The bar is centred on its node, so half the width comes off: 2500 puts the flame at 520
        // * (0.25 - 0.5) = -130, and 10000 at 260, the right end.
        m_blur.LocalPosition = new(Width * (share - 0.5f), 8, 0);
    }

    public void enableProgressBar(bool flag) => m_progressBar.Active = flag;

    [ModuleInitializer]
    internal static void Register()
    {
        Template.Add(Path, static root => Build(root, AtFoot));
        Template.Add(Path2, static root => Build(root, 0));
    }

    private static bool Write(Label? label, string text)
    {
        ZQUITools.SetLabel(label, text);
        return label.Live();
    }

    private static void Build(Node root, int y)
    {
        root.Panel(1);
        Node bar = root.Add("ProgressBar", 0, y);
        bar.Gauge("Gauge", Tones.Reward, -Width / 2, 0, Width, Height).Set(0);
        Node flame = bar.Add("Blur");
        // Whole-number division: 30 * 11 / 9 gives a height of 36.
        flame.Sprite("focus_flame", 5).SetSize(Flame, Flame * 11 / 9);
        flame.Add<WaitingFlame>();
        flame.Active = false;
        root.Add(new LoadingControl
        {
            m_progressBar = bar,
            m_blur = flame,
            m_infoLabel = root.Text("Info", "", TextStyle.Strong, Tones.OnInk.Main, 0, y + 34).Outlined(),
            m_debugLabel = root.Text("Debug", "", TextStyle.Small, Tones.OnInk.Second, 0, y - 34).Outlined(),
        });
    }
}
