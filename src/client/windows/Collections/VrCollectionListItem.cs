namespace yxMobile;

/// <summary>One picture in the list of its set. What is not owned keeps its name to itself.</summary>
public sealed class VrCollectionListItem : Behaviour
{
    private const string Unknown = "???";

    private readonly Label _name;
    private readonly Sprite _icon;

    private VrCollectionListItem(Flow row)
    {
        _icon = row.Glyph("Icon", "glyph_image", Tone.Title);
        _name = row.Text("Name").Grow();
    }

    public void Init(CCollectionWindow.CollectionItemDataSet item)
    {
        _name.Toned(item.isOwn ? Tone.Main : Tone.Disabled).Text = item.isOwn ? item.itemTitle : Unknown;
        _icon.Toned(item.isOwn ? Tone.Title : Tone.Disabled);
        _icon.SpriteName = item.isOwn ? "glyph_image" : "glyph_help";
    }

    internal static Action<CCollectionWindow.CollectionItemDataSet> Build(Flow row) => row.Node.Add(new VrCollectionListItem(row)).Init;
}
