/*
 * Builds a row with icon, name and chevron for the list of sets; Build returns the action that
 * writes a set's name into the row, so the row can be filled anew without being rebuilt.
 */
namespace yxMobile;

/// <summary>One set of pictures in the list.</summary>
public sealed class VrCollectionSelectItem : Behaviour
{
    private readonly Label _name;

    private VrCollectionSelectItem(Flow row)
    {
        row.Icon("Icon", "sign_collection", Sizes.SmallButton);
        _name = row.Text("Name").Grow();
        row.Glyph("More", "glyph_chevron-right", Tone.Second);
    }

    public void Init(string name) => _name.Text = name;

    internal static Action<CCollectionWindow.CollectionDataSet> Build(Flow row)
    {
        VrCollectionSelectItem item = row.Node.Add(new VrCollectionSelectItem(row));
        return set => item.Init(set.collectionName);
    }
}
