namespace ContentBuilder.Models.Zones;

/// <summary>What feet hear. Each value is the colour, as RRGGBB, by which the client knows it in a ground's picture.</summary>
public enum GroundKind
{
    Gravel = 0x0000FF, Grass = 0x00FF00, Water = 0x00FF80, Sand = 0x00FFFF, Stone = 0xFF0000
}
