using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>One message over the whole screen. It has no buttons: its mode takes a press anywhere.</summary>
public sealed class OtherModeMessage : BaseFrameBehaviour
{
    public const string Path = "prefabs/orvLUMO/OtherMode/Message";

    public required DialogFrame Paper { get; init; }

    /// <returns>Null where nothing can show it.</returns>
    public static OtherModeMessage? CreateWindow() =>
        ZQUITools.OpenPrefab(ZQUITools.FindUIRoot(true), ZQResources.Load<Template>(Path), addDepth: 2)?.Get<OtherModeMessage>();

    /// <summary>Changes the message.</summary>
    public void SetMeasseage(string mess) => Paper.Say(mess);

    public void Close() => Scene.Destroy(Node);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Panel(10).Fill();
        root.Add(new OtherModeMessage { Paper = root.Question("glyph_information", ButtonKind.Yes) });
    });
}
