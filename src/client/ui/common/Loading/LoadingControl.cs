/*
 * Builds the loading bar and changes what it shows. Register ties two paths to the same Build,
 * which makes the bar, its light and two lines of text and gives them to a LoadingControl. Whoever
 * loads then sets progress and texts through that control, which stores no progress of its own.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The view of the loading bar: a lantern's light that fills it, and what is being done.</summary>
public sealed class LoadingControl : Behaviour
{
    public const string Path = "prefabs/orvLUMO/_Common/Loading/Loading", SecondPath = "prefabs/orvLUMO/_Common/Loading/Loading2";

    private const int Length = 560, Height = 20;

    /// <summary>The light at the end of the bar shows from here on.</summary>
    private const float LightFrom = 0.2f;

    /// <summary>
    /// Gauge and light both hang below this node and vanish with it; the two texts are children of
    /// the root and stay.
    /// </summary>
    public required Node m_progressBar;
    public required Gauge m_gauge;
    public required Sprite m_blur;
    public Label? m_infoLabel, m_debugLabel;

    /// <returns>False where nothing can show it.</returns>
    public bool setInfoText(string text) => Write(m_infoLabel, text);

    public bool setDebugText(string text) => Write(m_debugLabel, text);

    /// <param name="percent">In ten-thousandths.</param>
    public void setViewProgress(int percent)
    {
        // The cast keeps the fraction, which a division of whole numbers would drop: 5000 of 10000
        // gives 0.5. Values below 1 count as empty.
        float share = percent < 1 ? 0 : percent / (float)UI_ProgressBar.PROGRESS_RESOLUTION;
        m_gauge.Set(share);
        m_blur.Node.Active = share > LightFrom;
        // The bar is centred on its node, so the light runs from -280 to 280: a share of 0.25 puts
        // it at -140. Gauge and light have to use the same Length to stay together.
        m_blur.Node.LocalPosition = new(Length * (share - 0.5f), 0, 0);
    }

    public void enableProgressBar(bool flag) => m_progressBar.Active = flag;

    [ModuleInitializer]
    internal static void Register()
    {
        Template.Add(Path, Build);
        Template.Add(SecondPath, Build);
    }

    private static bool Write(Label? label, string text)
    {
        // The labels are optional and may be destroyed before the control; then nothing is written
        // and the caller learns it from the result.
        if (!label.Live())
        {
            return false;
        }
        label.Text = text;
        return true;
    }

    private static void Build(Node root)
    {
        root.Panel(90).Fill();
        Node bar = root.Add("Bar", 0, -286);
        Gauge gauge = bar.Gauge("Gauge", Tones.Gauges.Exp, -Length / 2, 0, Length, Height);
        // An empty gauge and a hidden light are what a progress of 0 shows, so the view is right
        // before the first report.
        gauge.Set(0);
        Sprite light = bar.Add("Light", 0, 0).Sprite("focus_flame", 6);
        light.SetSize(34, 34);
        light.Node.Active = false;
        root.Add(new LoadingControl
        {
            m_progressBar = bar,
            m_gauge = gauge,
            m_blur = light,
            m_infoLabel = root.Text("Info", "", TextStyle.Strong, Tones.OnInk.Main, 0, -318).Outlined(),
            m_debugLabel = root.Text("Debug", "", TextStyle.Small, Tones.OnInk.Second, 0, -344).Outlined(),
        });
    }
}
