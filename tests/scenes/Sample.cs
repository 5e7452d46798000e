using Kit;
using yxMobile;

namespace Scenes;

/// <summary>What every scene of the game's own windows stands on: look, texts and the interface's root.</summary>
public static class Sample
{
    public static readonly string[] Languages = ["ja", "en", "zh-tw"];

    private static string s_language = "ja";

    /// <summary>The language of this run of the scene. A scene that asks for it runs once in each.</summary>
    public static string Language
    {
        get
        {
            LanguageMatters = true;
            return s_language;
        }
    }

    /// <summary>The language that the call of the program names, or English: for scenes that need only run in one.</summary>
    public static string OneLanguage { get; internal set; } = "en";

    internal static bool LanguageMatters { get; private set; }

    /// <param name="language">Only for a scene whose own texts are written in one language.</param>
    /// <returns>The node below which windows open.</returns>
    public static Node Open(string? language = null)
    {
        language ??= Language;
        Skin.Wear(language);
        var texts = new CGameMessageData();
        string folder = language switch { "ja" => "master", "en" => "slave", _ => language };
        texts.Setup(BuiltIn.Load<TextAsset>($"res/locale/{folder}/messagedata_mes")?.Bytes ?? []);
        InstanceManager.getInstance().setInstance(texts, INSTANCEID.GAME_MESSAGE_DATA);
        Scene.DestroyNow(Scene.Find("UI Root"));
        return UiRoot.Open().Node.Child("SafeArea")!;
    }

    /// <summary>As <see cref="Open"/>, with the first screen's landscape behind.</summary>
    public static Node OpenOverLand(string? language = null)
    {
        Node parent = Open(language);
        ZQUITools.OpenPrefab(UiRoot.Current!.Node, Template.Find(LoadingBackground.Path));
        return parent;
    }

    /// <summary>Opens a window by the path of its template.</summary>
    public static Node Show(string template, string? language = null)
    {
        Node parent = Open(language);
        return Template.Find(template)!.Open(parent);
    }

    internal static void Speak(string language) => (s_language, LanguageMatters) = (language, false);
}
