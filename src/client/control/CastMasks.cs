namespace yxMobile;

/// <summary>Masks of the scene's layers that the own character, the camera and taps cast against.</summary>
internal static class CastMasks
{
    /// <summary>The ground mesh: the character can only be above it.</summary>
    public const uint Ground = 1 << 10;

    /// <summary>Map meshes that can be stood on and that the camera never fades.</summary>
    public const uint Solid = 1 << 19 | 1 << 20;

    /// <summary>Map objects that fade when they hide the character.</summary>
    public const uint Fading = 1 << 6 | 1 << 21;

    /// <summary>Map objects that let somebody be seen through them: solid ones do not fade for it.</summary>
    public const uint Opening = Fading | 1 << 19;

    public const uint CameraWalls = 1 << 22;

    /// <summary>What stops the character.</summary>
    public const uint Obstacles = 1 << 6 | Solid;

    /// <summary>The invisible meshes made from the wall map.</summary>
    public const uint WallMeshes = 1 << 23;

    /// <summary>Touch colliders of characters and target circles.</summary>
    public const uint Characters = 1 << 11 | 1 << 12;

    /// <summary>Characters, and the parts of the map that can hide them from a tap.</summary>
    public const uint Selectable = 1 << 8 | Ground | Characters;

    /// <summary>Where a tap can send the character.</summary>
    public const uint Destinations = Ground | 1 << 20;

    /// <summary>All that a tap can meet, except characters.</summary>
    public const uint Scenery = 1 << 8 | 1 << 15 | 1 << 17 | Destinations;
}
