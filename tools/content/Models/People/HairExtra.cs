namespace ContentBuilder.Models.People;

/// <summary>What tells hair of the same cut and fringe apart.</summary>
public enum HairExtra
{
    None, Cowlick, Braid
}
