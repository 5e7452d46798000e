namespace ContentBuilder.Models.People;

/// <summary>The cut of someone's clothes. Colours come from the picture that lies on them.</summary>
public sealed record Outfit
{
    /// <summary>0 for a tunic, up to 0.5 for a wide skirt.</summary>
    public double Skirt { get; init; }

    public bool Scarf { get; init; }
    public bool Cape { get; init; }
    public bool Apron { get; init; }
    public bool Pack { get; init; }
    public bool ShoulderPlates { get; init; }
}
