namespace Server;

/// <summary>The banners of the boxes: in the list, on the page, and in the main menu.</summary>
public sealed class BoxPicture : IWebRequest
{
    public string Path => "/gacha/{box}/{file}";

    public object Answer(Fields fields, LocalWorld world)
    {
        string box = BoxKind.All.FirstOrDefault(kind => kind.Id == fields.Text("box"))?.Id ?? throw Fields.Bad("box");
        string file = fields.Text("file");
        string place = Array.Find(["List", "Top", "Banner"], one => file is var name && (name == $"ja{one}.png" || name == $"en{one}.png" || name == $"zhtw{one}.png"))
            ?? throw Fields.Bad("file");
        return NewsPicture.Of($"{box}{place}.png", folder: "gacha"); // the name is written by the client, so one picture serves all languages
    }
}
