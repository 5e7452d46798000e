namespace Server;

/// <summary>What the news beside the characters lead to.</summary>
public sealed class News : IWebRequest
{
    public const string Address = "/news";

    /// <summary>What greets the player after the sign-in.</summary>
    internal static Words Text => new(
        "星灯りの夜まつり\n\n灯台の町で、夜まつりが はじまります。草原の道を たどって、会いに来てください。",
        "Night of Lanterns\n\nThe town below the lighthouse lights its lanterns. Follow the path across the meadow and join us.",
        "星燈夜祭\n\n燈塔下的小鎮點起了燈籠。沿著草原上的小路，來和我們相聚吧。");

    public string Path => Address;

    public object Answer(Fields fields, LocalWorld world) =>
        new Page("Fernhollow", $"<img src=\"{EventPicture.Address}\" alt=\"\" style=\"width:100%\">" + string.Concat(new[] { Text.Ja, Text.En, Text.Tw }.Select(static text => $"<p>{Page.Text(text).Replace("\n\n", "<br>")}</p>")));
}
