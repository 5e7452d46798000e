namespace Kit;

/// <summary>A place for a thing to own or use: its picture, how many there are, how rare it is, and what state it is in.</summary>
public sealed class ItemSlot : Behaviour
{
    public required Sprite Icon { get; init; }
    public required Sprite Ring { get; init; }
    public required Sprite Chosen { get; init; }
    public required Label Count { get; init; }
    public required Label Letters { get; init; }

    /// <summary>Marks on its corners, and the lock over a place that cannot be used yet. All are hidden at first.</summary>
    public required Node Worn { get; init; }

    public required Node New { get; init; }

    public required Node Lock { get; init; }

    /// <summary>Shows a thing; an empty picture empties the slot.</summary>
    /// <param name="count">Below 0 shows no number; 0 dims the picture.</param>
    public void Show(string picture, Rarity rarity = Rarity.N, int count = -1)
    {
        bool filled = picture.Length > 0;
        Icon.Node.Active = filled;
        if (filled)
        {
            Icon.SpriteName = picture;
            Icon.Alpha = count == 0 ? Tones.Pale : 1;
        }
        Ring.Node.Active = filled && rarity > Rarity.N;
        Ring.Colour = rarity.Tone();
        Letters.Text = filled ? rarity.Letters() : "";
        Letters.Colour = rarity.Tone();
        Count.Text = filled && count >= 0 ? count.ToString("#,0") : "";
    }

    public bool IsChosen
    {
        get => Chosen.Node.Active;
        set => Chosen.Node.Active = value;
    }
}
