namespace yxMobile;

/// <summary>The boot scene: the game's sign, a flame while the player waits, and a window for failures.</summary>
internal static class StartupScene
{
    /// <summary>Of the window for failures. It may name a file with its folders.</summary>
    private const int Width = 640;

    public static void Build()
    {
        string language = LocalizeSettings.GetSelectedLanguage();
        Skin.Wear(language.Length > 0 ? language : BootOption.GetSystemLanguage());
        Node root = UiRoot.Open().Node;
        root.Add("Ground").Add(new Box { Colour = Tones.InkDeep, Depth = -10 }).Fill();
        Node page = root.Child("SafeArea")!;
        page.Add("Emblem", 0, 60).Sprite("emblem", 1).SetSize(140, 140);
        Node loading = page.Add("Loading", 0, -110);
        loading.Waiting();
        Node failure = page.Add("Error");
        failure.Active = false; // its words are chosen when it shows first: by then the language is settled
        WindowFrame window = failure.Dialog("glyph_alert", ButtonKind.Danger, Width);
        Label message = window.Body.Paragraph("Message", style: TextStyle.Button with { Line = TextStyle.Title.Line }).Aligned(Pivot.Centre);
        StartDownload? boot = null;
        Button again = window.Footer.Button("BtnRetry", "", ButtonKind.Yes);
        again.OnClick.Add(() => boot!.TapButton());
        again.Node.GetBelow<Label>(true)!.Node.Add(new LocalizeAssetsUIText { japanese = "もう一度", english = "Try again", tiwan = "再試一次" });
        failure.Get<FocusScope>()!.First = again.Node;
        loading.Active = false;
        boot = root.Add(new StartDownload { m_loadingWindow = loading, m_errorWindow = failure, m_errorMessage = message });
    }
}
