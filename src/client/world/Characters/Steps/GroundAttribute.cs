namespace gameMainParts;

/// <summary>What the ground is made of. Materials of maps hold these numbers.</summary>
public enum GroundAttribute
{
    Unknown,
    None,
    Sand,
    Gravel,
    Grass,
    Stone,
    Snow,
    Water,
    Iron,
    Wood,
    Carpet,
}
