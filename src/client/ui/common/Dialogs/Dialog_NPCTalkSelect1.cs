/*
 * Lays out a sheet at the bottom edge with a message and two answers, and leaves text, focus and
 * closing to Dialog_Base. The caller gives the buttons their texts and actions by index.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A question of somebody who talks, with two answers: 0 yes, 1 no.</summary>
public sealed class Dialog_NPCTalkSelect1 : Dialog_Base
{
    public const string Path = "prefabs/orvLUMO/Dialog/NPCTalkSelect1";
    private const int Width = 860, Inside = 36;

    public static Dialog_NPCTalkSelect1 CreateWindow(bool once = false) => Open<Dialog_NPCTalkSelect1>(Path, once: once);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        root.Panel();
        Flow paper = root.Corner(Pivot.Bottom, margin: 0).Column("Window", Sizes.Wide).On(Ground.Paper)
            .Padded(Inside, Sizes.WindowInside).Wide(Width);
        Label message = paper.Paragraph("Message", style: TextStyle.Button with { Line = 32 });
        Flow answers = paper.Row("Answers", Sizes.BetweenButtons).Holding(Pivot.Right);
        answers.Space();
        // "No" is added to the row first, but the list below is ordered yes, no, because the
        // indexes 0 and 1 follow the list and not the row.
        Button no = answers.Button("Btn1", ""), yes = answers.Button("Btn0", "", ButtonKind.Yes);
        root.Add(new FocusScope { First = yes.Node });
        root.Add(new Dialog_NPCTalkSelect1 { m_messageLabel = message, m_buttons = [yes, no] });
    });
}
