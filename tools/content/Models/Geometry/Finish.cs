namespace ContentBuilder.Models.Geometry;

/// <summary>How a facet takes the light. Each finish in a model becomes a part with a material of its own.</summary>
public enum Finish
{
    /// <summary>Wood, stone, cloth: sun, shade and a bright rim.</summary>
    Plain,

    /// <summary>Grass, sand and mountains: no rim.</summary>
    Ground,

    /// <summary>Thin and seen from both sides; even light.</summary>
    Blade,

    /// <summary>As bright at night as by day.</summary>
    Glow,

    /// <summary>Even light without hard facets.</summary>
    Skin,

    /// <summary>Even, bright shade and a fog of their own.</summary>
    Cloud,

    /// <summary>Bright at all times, with sparks.</summary>
    Water,
}
