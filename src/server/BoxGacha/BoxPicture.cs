namespace Server;

/// <summary>The banners of the boxes: in the list, on the page, and in the main menu.</summary>
public sealed class BoxPicture : IWebRequest
{
    private static readonly string[] s_places = ["List", "Top", "Banner"];

    public string Path => "/gacha/{box}/{file}";

    public object Answer(Fields fields, LocalWorld world)
    {
        string box = BoxKind.All.FirstOrDefault(kind => kind.Id == fields.Text("box"))?.Id ?? throw Fields.Bad("box");
        string file = fields.Text("file");
        bool isKnown = s_places.Any(place => file == $"ja{place}.png" || file == $"en{place}.png" || file == $"zhtw{place}.png");
        return isKnown ? NewsPicture.Of(file, folder: $"gacha/{box}") : throw Fields.Bad("file");
    }
}
