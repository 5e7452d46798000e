/*
 * Builds the splash scene from a ground, an emblem and a title in two languages, and hands the
 * parts to SplashScreen. Skin and title both follow the system language.
 */
namespace yxMobile;

/// <summary>The game's sign before the boot, for builds that start with it.</summary>
internal static class SplashScene
{
    public static void Build()
    {
        string language = BootOption.GetSystemLanguage();
        Skin.Wear(language);
        Node root = UiRoot.Open().Node;
        root.Add("Ground").Add(new Box { Colour = Tones.InkDeep, Depth = -10 }).Fill();
        Node image = root.Add("Image");
        image.Add("Emblem", 0, 40).Sprite("emblem", 2).SetSize(160, 160);
        Node Name(string name, string text) => image.Text(name, text, TextStyle.Title, Tones.OnInk.Title, 0, -80).Node;
        // Both title nodes share one position and go along with the locale. Only "ja" selects
        // Japan, so "zh-tw" gets English.
        root.Add(new SplashScreen
        {
            m_image = image.Add(new Widget()),
            m_tex = [Name("Japanese", "灯りをたどる旅へ"), Name("English", "Follow the lights")],
            m_imgLocale = language == "ja" ? SplashScreen.ImageLocale.Japan : SplashScreen.ImageLocale.English,
        });
    }
}
