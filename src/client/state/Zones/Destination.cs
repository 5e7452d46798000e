namespace yxMobile;

/// <summary>Where a journey leads, as the loading screen shows it.</summary>
/// <param name="Zone">-1 while the server has not told it.</param>
/// <param name="Name">Empty when the server gives none.</param>
/// <param name="Image">The number of the zone's picture.</param>
public sealed record Destination(int Zone, string Name, int Image);
