namespace Server;

/// <summary>What the news beside the characters lead to.</summary>
public sealed class News : IWebRequest
{
    private const string Address = "/news";

    /// <summary>What greets the player after the sign-in.</summary>
    internal static Words Text => new(
        "灯りまつり\n\n灯台の町で、夜まつりがはじまります。草原の道をたどって、遊びに来てください。",
        "Lantern Festival\n\nThe town below the lighthouse lights its lanterns. Follow the path across the meadow and join us.",
        "燈火祭\n\n燈塔下的小鎮點起了燈籠。沿著草原上的小路，來和我們相聚吧。");

    public string Path => Address;

    /// <param name="language">Empty for a client that did not tell.</param>
    public static string AddressIn(string language) => $"{Address}?lang={language}";

    public object Answer(Fields fields, LocalWorld world) => new Page("Fernhollow", $"""
        <img src="{EventPicture.Address}" alt="" style="width:100%">
        <p>{Page.Text(Text.In(fields.OneOf("lang", "", "ja", "en", "zh-tw"))).Replace("\n\n", "<br>")}</p>
        """);
}
