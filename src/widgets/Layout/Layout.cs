namespace Widgets;

/// <summary>The interface's part of each frame, after the last step that may change a widget and before drawing.</summary>
internal static class Layout
{
    private const int MostRounds = 10;
    private static bool s_saidCycle;

    static Layout() => FrameLoop.On(FrameStage.Layout, Run);

    /// <summary>All areas that are on and have held sides. Parents wake first, so targets mostly come before those who hold on to them.</summary>
    public static List<Area> Anchored { get; } = [];

    /// <summary>An area came or went between others: widgets may have another panel now.</summary>
    public static bool HomesAreOld { get; set; }

    public static void Run()
    {
        UiRoot.Current?.Fit();
        int round = 0;
        while (round < MostRounds && AnchorOnce())
        {
            round++;
        }
        if (round == MostRounds && !s_saidCycle)
        {
            s_saidCycle = true;
            Log.Warning("Some held sides hold on to each other; they are left as they are.");
        }
        if (HomesAreOld)
        {
            HomesAreOld = false;
            Panel.FindHomes();
        }
        PanelModels.Find();
    }

    private static bool AnchorOnce()
    {
        bool any = false;
        for (int i = 0; i < Anchored.Count; i++)
        {
            if (Anchored[i].AnchorsAreOld)
            {
                Anchored[i].UpdateAnchors();
                any = true;
            }
        }
        return any;
    }
}
