namespace ContentBuilder.Models.People;

/// <summary>What falls over the forehead.</summary>
public enum HairFringe
{
    Swept, Parted, Straight, Spiky
}
