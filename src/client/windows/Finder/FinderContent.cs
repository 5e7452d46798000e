/*
 * Builds a picture, a name and a scrolling description into a column once, and Show fills them
 * anew for the given challenge; the list and the waiting view both use it.
 */
namespace yxMobile;

/// <summary>A challenge in full: its place, its name, and what awaits one there.</summary>
public sealed class FinderContent
{
    internal const string DEFAULT_BG = "map2D/map_7005";

    private readonly Picture _picture;
    private readonly Label _name, _text;
    private readonly ScrollColumn _scroll;

    public FinderContent(Flow column, int pictureWidth, int pictureHeight)
    {
        _picture = column.Picture("Texture", null, pictureWidth, pictureHeight).Aligned(Pivot.Centre);
        _name = column.Text("Name", style: TextStyle.Title, tone: Tone.Title);
        _scroll = column.ScrollColumn("Description");
        _text = _scroll.Content.Paragraph("InfoText");
    }

    public void Show(FinderInfo content)
    {
        string map = $"map2D/map_{content.mapid}";
        // A map without a picture of its own gets the default one: map 12 looks for map2D/map_12
        // first.
        _picture.Texture = BuiltIn.Load<Texture>(BuiltIn.Has(map) ? map : DEFAULT_BG);
        (_name.Text, _text.Text) = (content.name, content.message);
        // The text before may have been scrolled down.
        _scroll.ToTop();
    }
}
