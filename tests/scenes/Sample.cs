using Kit;
using yxMobile;

namespace Scenes;

/// <summary>What every scene of the game's own windows stands on: look, texts and the interface's root.</summary>
internal static class Sample
{
    public static readonly string[] Languages = ["ja", "en", "zh-tw"];

    /// <returns>The node below which windows open.</returns>
    public static Node Open(string language = "ja")
    {
        Skin.Wear(language);
        var texts = new CGameMessageData();
        string folder = language switch { "ja" => "master", "en" => "slave", _ => language };
        texts.Setup(BuiltIn.Load<TextAsset>($"res/locale/{folder}/messagedata_mes")?.Bytes ?? []);
        InstanceManager.getInstance().setInstance(texts, INSTANCEID.GAME_MESSAGE_DATA);
        Scene.DestroyNow(Scene.Find("UI Root"));
        return UiRoot.Open().Node.Child("SafeArea")!;
    }

    /// <summary>As <see cref="Open"/>, with the first screen's landscape behind.</summary>
    public static Node OpenOverLand(string language)
    {
        Node parent = Open(language);
        ZQUITools.OpenPrefab(UiRoot.Current!.Node, Template.Find(LoadingBackground.Path));
        return parent;
    }

    /// <summary>Opens a window by the path of its template.</summary>
    public static Node Show(string template, string language = "ja")
    {
        Node parent = Open(language);
        return Template.Find(template)!.Open(parent);
    }
}
