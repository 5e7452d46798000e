namespace yxMobile;

/// <summary>One picture in the list of its set. What is not owned keeps its name to itself, and shows only an outline.</summary>
public sealed class VrCollectionListItem : Behaviour
{
    private const string Unknown = "???";
    private const int Width = 72, Height = 54, OutlineSize = 48;

    private readonly Label _name;
    private readonly Picture _picture;
    private readonly Sprite _outline;

    /// <summary>Of the picture that is still on its way; 0 for none.</summary>
    private int _awaited;

    private VrCollectionListItem(Flow row)
    {
        Widget room = row.Put(row.Node.Add("Room").Widget().At(0, 0, Width, Height));
        _outline = room.Node.Add("Outline").Sprite("glyph_image", row.Depth).At(0, 0, OutlineSize, OutlineSize);
        _outline.Colour = Tones.Unknown;
        _picture = room.Node.Add("Picture").Picture(null, row.Depth).At(0, 0, Width, Height);
        _name = row.Text("Name").Grow();
    }

    private static CollectionItemImage Images => Game.m_collectionItemImage;

    public void Init(CCollectionWindow.CollectionItemDataSet item)
    {
        _name.Toned(item.isOwn ? Tone.Main : Tone.Disabled).Text = item.isOwn ? item.itemTitle : Unknown;
        _awaited = item.isOwn ? item.itemId : 0;
        Show(null);
        if (item.isOwn)
        {
            Images.StartLoad(item.itemId);
        }
    }

    internal static Action<CCollectionWindow.CollectionItemDataSet> Build(Flow row) => row.Node.Add(new VrCollectionListItem(row)).Init;

    protected override void Frame()
    {
        if (_awaited != 0 && Images.GetTexture(_awaited, out Texture? texture) && texture is not null)
        {
            _awaited = 0;
            Show(texture);
        }
    }

    private void Show(Texture? texture)
    {
        _picture.Texture = texture;
        _picture.Node.Active = texture is not null;
        _outline.Node.Active = texture is null;
    }
}
