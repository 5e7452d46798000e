namespace yxMobile;

/// <summary>The garments that a set has in the chosen slot: the one that counts first, those beside it, and a place for one more.</summary>
public sealed class EquipPieces
{
    private const int Most = 6, Size = 48;

    private readonly Flow _row;
    private readonly EquipThumbnail[] _places;
    private IReadOnlyList<ItemDataSet> _pieces = [];

    /// <param name="chosen">Gets null for the place that adds one.</param>
    public EquipPieces(Flow page, Action<ItemDataSet?> chosen)
    {
        _row = page.Row("Pieces", Sizes.Small);
        _places = [.. Enumerable.Range(0, Most).Select(_ => new EquipThumbnail(_row, Size))];
        foreach ((int index, EquipThumbnail place) in _places.Index())
        {
            place.Node.Get<ItemSlot>()!.Clickable().OnClick.Add(() => chosen(_pieces.ElementAtOrDefault(index)));
        }
    }

    /// <param name="pieces">Without the one that counts there are none beside it, and nothing to choose between.</param>
    /// <param name="present">The one whose list is open; null while one more is chosen.</param>
    public void Show(IReadOnlyList<ItemDataSet> pieces, ItemDataSet? present)
    {
        _pieces = pieces;
        _row.SetShown(pieces.Count > 0);
        foreach ((int index, EquipThumbnail place) in _places.Index())
        {
            ItemDataSet? piece = pieces.ElementAtOrDefault(index);
            place.Node.Active = index <= pieces.Count;
            place.setIcon(piece, isDressUp: true, thumbnailDownload: false);
            place.SetAddItemIcon(piece is not null);
            place.Node.Get<ItemSlot>()!.IsChosen = piece?.lItemId == present?.lItemId;
        }
    }
}
