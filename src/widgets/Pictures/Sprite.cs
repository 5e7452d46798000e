namespace Widgets;

/// <summary>Shows one picture of an atlas. An unknown name draws nothing.</summary>
public class Sprite : Widget
{
    /// <summary>Null stands for <see cref="Atlas.Default"/>.</summary>
    public Atlas? Atlas { get; set; }

    public string SpriteName { get; set; } = "";

    /// <summary>The picture that is shown now.</summary>
    public AtlasSprite? Entry => NotBuilt.Yet<AtlasSprite?>();

    public SpriteKind Kind { get; set; }

    public Flip Flip { get; set; }

    /// <summary>Leaves the middle field of a sliced sprite out.</summary>
    public bool HideCentre { get; set; }

    /// <summary>0 to 1.</summary>
    public float FillAmount { get; set; } = 1;

    public FillDirection FillDirection { get; set; }

    /// <summary>Fills from the other end.</summary>
    public bool FillInverted { get; set; }

    /// <summary>Takes the size of the picture.</summary>
    public void SizeToPicture() => NotBuilt.Yet();
}
