/*
 * Prepares what widget tests need: an empty scene, a screen of 1280 by 720, a default font and
 * atlas, and an open UiRoot. Open comes first, as Draw relies on the current root and its camera.
 * Draw then lays out one frame and lets the painter gather it, so tests can read the painter's
 * statistics.
 */
using Engine;
using Widgets;

namespace WidgetTests;

/// <summary>The interface's roots without a window, and a font.</summary>
internal static class Page
{
    /// <summary>
    /// Read on first use and then shared by the tests. The search climbs from the output folder to
    /// the one that holds Game.slnx; without such a folder GetDirectoryName ends in null and
    /// Path.Combine throws.
    /// </summary>
    private static readonly Lazy<Font> s_font = new(static () =>
    {
        string folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Game.slnx")))
        {
            folder = Path.GetDirectoryName(folder)!;
        }
        return new Font("test", LastingBytes.OfFile(Path.Combine(folder, "content/fonts/ZenMaruGothic_700Bold.ttf")));
    });

    public static Atlas Atlas { get; } = new("test", new Texture(64, 64),
    [
        new("frame", 0, 0, 32, 32) { Border = new(8, 8, 8, 8) }, new("shadow", 32, 0, 32, 32) { Border = new(10, 10, 10, 10), Reach = new(3, 4, 5, 6) },
        new("icon", 0, 32, 16, 16) { Padding = new(2, 0, 0, 2) },
    ]);

    public static Node Open()
    {
        Scene.Clear();
        Screen.SetSize(1280, 720);
        Font.Default = s_font.Value;
        Atlas.Default = Atlas;
        return UiRoot.Open().Node;
    }

    /// <summary>Runs a frame up to what would be drawn.</summary>
    public static UiStatistics Draw()
    {
        FrameLoop.Run(0.02);
        UiPainter painter = UiRoot.Current!.Node.Child("Camera")!.Get<UiPainter>()!;
        painter.Gather(painter.Node.Get<Camera>()!);
        return painter.Statistics;
    }
}
