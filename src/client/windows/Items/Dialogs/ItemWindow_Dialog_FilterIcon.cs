/*
 * Builds one clickable card with icon, count and name, and keeps the category it stands for. The
 * filter dialog adds the click handler once and calls SetNum at each init to bring the card up to
 * date.
 */
namespace yxMobile;

/// <summary>One category of the filter dialog.</summary>
public sealed class ItemWindow_Dialog_FilterIcon
{
    private const int Width = 160, MostShown = 999;

    private readonly ItemSlot _slot;
    private readonly Label _name;

    public ItemWindow_Dialog_FilterIcon(Flow grid, ItemCategory.eCategoryType category, string name, string icon)
    {
        m_categoryType = category;
        Flow card = grid.Column($"{category}", Sizes.Hair).On(Ground.Well).Padded(Sizes.Small, Sizes.Base).Holding(Pivot.Centre).Wide(Width);
        _slot = card.Slot("Icon");
        _slot.Show(icon);
        _name = card.Text("Name", name).Aligned(Pivot.Centre);
        Button = card.Clickable();
    }

    public ItemCategory.eCategoryType m_categoryType { get; }

    public Button Button { get; }

    /// <summary>An empty category cannot be chosen.</summary>
    public void SetNum(int num, bool isChosen)
    {
        Button.IsEnabled = num > 0;
        _name.Toned(num > 0 ? Tone.Main : Tone.Disabled);
        _slot.Icon.Colour = num > 0 ? Tones.AsDrawn : Tones.Greyed;
        // Only the text is limited: 1500 reads 999, while the state of the button goes by the true
        // number.
        _slot.Count.Text = $"{Math.Clamp(num, 0, MostShown)}";
        _slot.IsChosen = isChosen;
    }
}
