namespace ContentBuilder.Models.Props;

public static class MarketStall
{
    /// <summary>The trader stands before it, toward -z.</summary>
    public static Shape Make()
    {
        Shape stall = Solids.Box(2.6, 0.9, 0.9, "C98F6B") + Awnings.Make(3, Paint.RoofCoral, edge: (2.2, -0.85), back: (2.65, 0.55));
        foreach (double x in (double[])[-1.25, 1.25])
        {
            stall += Solids.Box(0.12, 2.37, 0.12, Paint.Trunk).Moved(x, 0, -0.4) + Solids.Box(0.12, 2.63, 0.12, Paint.Trunk).Moved(x, 0, 0.4);
        }
        foreach ((double x, string colour) in ((double, string)[])[(-0.9, "FFC95E"), (-0.3, "FF8F7E"), (0.3, Paint.LeafTop)])
        {
            stall += Solids.Blob(0.23, 0.21, 0.21, colour).Moved(x, 1.04, -0.1);
        }
        return stall;
    }
}
