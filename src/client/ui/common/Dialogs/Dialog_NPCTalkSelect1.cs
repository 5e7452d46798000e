using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Two answers to somebody who talks: 0 yes, 1 no.</summary>
public sealed class Dialog_NPCTalkSelect1 : Dialog_Base
{
    public const string Path = "prefabs/orvLUMO/Dialog/NPCTalkSelect1";
    private const int Width = 300, RightOfMiddle = 280, AboveTalk = -96;

    public static Dialog_NPCTalkSelect1 CreateWindow(bool once = false) => Open<Dialog_NPCTalkSelect1>(Path, once: once);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Panel();
        Node window = root.Add("Window", RightOfMiddle, AboveTalk);
        window.Add<WindowMotion>();
        Button yes = window.TextButton("Btn0", "", ButtonKind.Yes, 0, Sizes.Button + Sizes.BetweenButtons, Width, static () => { }).Loose();
        Button no = window.TextButton("Btn1", "", ButtonKind.Plain, 0, 0, Width, static () => { }).Loose();
        root.Add(new FocusScope { First = yes.Node });
        root.Add(new Dialog_NPCTalkSelect1 { m_messageLabel = window.Text("Message", "", TextStyle.Strong, Tones.OnInk.Main, 0, 2 * Sizes.Button + 40).Outlined(), m_buttons = [yes, no] });
    });
}
