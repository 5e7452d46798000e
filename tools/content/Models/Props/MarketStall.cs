namespace ContentBuilder.Models.Props;

public static class MarketStall
{
    /// <summary>The trader stands before it, toward -z.</summary>
    public static Shape Make()
    {
        Shape stall = Solids.Box(2.6, 0.9, 0.9, "C98F6B");
        foreach (double x in (double[])[-1.25, 1.25])
        {
            stall += Solids.Box(0.12, 2.3, 0.12, Paint.Trunk).Moved(x, 0, -0.4) + Solids.Box(0.12, 2.5, 0.12, Paint.Trunk).Moved(x, 0, 0.4);
        }
        for (int i = 0; i < 5; i++)
        {
            float left = -1.5f + i * 0.6f, right = left + 0.6f;
            stall += Solids.Of([[new(left, 2.2f, -0.85f), new(left, 2.65f, 0.55f), new(right, 2.65f, 0.55f), new(right, 2.2f, -0.85f)]],
                i % 2 == 1 ? Paint.Wall : Paint.RoofCoral).TwoSided();
        }
        foreach ((double x, string colour) in ((double, string)[])[(-0.9, "FFC95E"), (-0.3, "FF8F7E"), (0.3, Paint.LeafTop)])
        {
            stall += Solids.Blob(0.23, 0.21, 0.21, colour).Moved(x, 1.04, -0.1);
        }
        return stall;
    }
}
