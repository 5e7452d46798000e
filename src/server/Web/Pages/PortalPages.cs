namespace Server;

/// <summary>Pages of the portal that the game opens in the browser by their numbers, its shops among them. Here they say what the game has instead.</summary>
public sealed class PortalPages : IWebRequest
{
    public string Path => "/qlmr/{lang}/index_qlmr.php";

    public object Answer(Fields fields, LocalWorld world)
    {
        string language = fields.Language();
        lock (world.Gate)
        {
            if (language == "en" && world.Characters.Select(static one => one.Player?.Language).OfType<string>().Distinct().ToArray() is ["zh-tw"])
            {
                language = "zh-tw"; // the client's addresses know only Japanese and English
            }
        }
        return SiteLocation.ShowTop(language, fields.Text("jump_id"));
    }
}
