namespace ContentBuilder.Models.Geometry;

/// <summary>Models are drawn up in metres; a person is 1.75 high.</summary>
public static class Units
{
    /// <summary>The one factor between metres and the game's world, where a ground cell is 200 wide.</summary>
    public const float PerMetre = 25;
}
