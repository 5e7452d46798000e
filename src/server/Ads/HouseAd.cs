namespace Server;

/// <summary>An ad of our own: the festival at the harbour.</summary>
public static class HouseAd
{
    private const int Interstitial = 1, OpensByButton = 1, SkipAfter = 5;

    private static readonly Words s_title = new("灯りまつり", "Lantern Festival", "燈火祭"),
        s_text = new("港の空に灯りがのぼります。今夜、灯台の町へ来てください。", "Lanterns rise over the harbour. Come to the town below the lighthouse tonight.",
            "燈籠將升上港口的夜空。今晚，來燈塔下的小鎮吧。"),
        s_button = new("くわしく見る", "Find out more", "了解更多");

    /// <summary>In the form that clients read.</summary>
    public static object Describe(LocalWorld world, string language)
    {
        string host = $"http://{world.Address}";
        return new
        {
            ad_type = Interstitial,
            ad_id = "lanterns",
            button_type = OpensByButton,
            button_text = s_button.In(language),
            close_sec = SkipAfter,
            title_text = s_title.In(language),
            desc_text = s_text.In(language),
            resource_list = new object[]
            {
                new { id = "film", type = "Video", url = host + FilmFile.PathOf("lanterns") },
                new { id = "icon", type = "MainIcon", url = host + FilmFile.PictureOf("lanterns") },
                new { id = "page", type = "OpenUrl", url = host + News.AddressIn(language) },
                new { id = "about", type = "AdSettingsUrl", url = host + WebPolicy.Address },
            },
        };
    }
}
