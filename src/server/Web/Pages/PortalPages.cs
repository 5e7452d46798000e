namespace Server;

/// <summary>Pages of the portal that the game opens in the browser by their numbers, its shops among them. Here they say what the game has instead.</summary>
public sealed class PortalPages : IWebRequest
{
    public string Path => "/qlmr/{lang}/index_qlmr.php";

    public object Answer(Fields fields, LocalWorld world)
    {
        string language = fields.Language();
        if (language == "en") // as the client asks for every language but Japanese
        {
            lock (world.Gate)
            {
                language = world.Characters.Select(static one => one.Player?.Language).OfType<string>().Distinct().ToArray() is [var only] ? only : language;
            }
        }
        return SiteLocation.ShowTop(language, fields.Text("jump_id"));
    }
}
