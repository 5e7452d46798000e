namespace Server;

/// <summary>Pages of the portal that the game opens in the browser by their numbers, its shops among them. Here they say what the game has instead.</summary>
public sealed class PortalPages : IWebRequest
{
    public string Path => "/qlmr/{folder}/index_qlmr.php";

    public object Answer(Fields fields, LocalWorld world) => SiteLocation.ShowTop(fields.Language(), fields.Text("jump_id"));
}
