namespace yxMobile;

/// <summary>The layers of a map's nodes, by which cameras, lights and casts tell them apart.</summary>
public static class MapLayers
{
    /// <summary>Water, and meshes that nothing collides with.</summary>
    public const int Water = 4;

    /// <summary>Every light of the map reaches it.</summary>
    public const int AlwaysLit = 6;

    /// <summary>A map's author asks for <see cref="NeverFaded"/> with it.</summary>
    public const int MarkedNeverFaded = 8;

    /// <summary>Drawn by the sky's camera, whatever the far clip is.</summary>
    public const int Background = 9;

    public const int Ground = 10;
    public const int AmbientVolume = 13, WeatherVolume = 14, FootstepVolume = 16, SunVolume = 31;
    public const int Solid = 19, NeverFaded = 20;

    /// <summary>Leaves and the like: they fade when they hide the own character.</summary>
    public const int Cutout = 21;

    public const int Wall = 23;
}
