using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>One message over the whole screen.</summary>
public sealed class OtherModeMessage : BaseFrameBehaviour
{
    public const string Path = "prefabs/orvLUMO/OtherMode/Message";

    private const int Width = 900;

    public required Label m_label;

    /// <returns>Null where nothing can show it.</returns>
    public static OtherModeMessage? CreateWindow() =>
        ZQUITools.OpenPrefab(ZQUITools.FindUIRoot(true), ZQResources.Load<Template>(Path), addDepth: 2)?.Get<OtherModeMessage>();

    /// <summary>Changes the message.</summary>
    public void SetMeasseage(string mess) => m_label.Text = mess;

    public void Close() => Scene.Destroy(Node);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Panel(10).Fill();
        root.Dimmer();
        Label text = root.Text("Message", "", TextStyle.Button, Tones.OnInk.Main).Outlined();
        text.Overflow = Overflow.FreeHeight;
        text.SetSize(Width, TextStyle.Button.Line);
        root.Add(new OtherModeMessage { m_label = text });
    });
}
