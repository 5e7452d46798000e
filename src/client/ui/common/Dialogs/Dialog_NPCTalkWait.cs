/*
 * Shows a waiting paper near the foot of the screen without dimming the rest. It has no buttons,
 * so its opener has to close it.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Somebody thinks before they go on talking.</summary>
public sealed class Dialog_NPCTalkWait : Dialog_Base
{
    public const string Path = "prefabs/orvLUMO/Dialog/NPCTalkWait";
    private const int AtFoot = -220;

    public static Dialog_NPCTalkWait CreateWindow(bool once = false) => Open<Dialog_NPCTalkWait>(Path, once: once);

    public override void SetMessageText(string text, bool delay = false)
    {
        base.SetMessageText(text, delay);
        // Comes after the base call, which parts and converts the text; only then does GetNowText
        // give the new first page.
        Node.GetBelow<WaitingPaper>(true)!.Say(GetNowText());
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        WaitingPaper paper = root.Waiting(dims: false);
        paper.Node.LocalPosition = new(0, AtFoot, 0);
        root.Add(new Dialog_NPCTalkWait { m_messageLabel = paper.Message });
    });
}
