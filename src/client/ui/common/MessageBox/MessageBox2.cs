/*
 * Asks a question and passes the pressed button to m_callback as YES or NO. The owner calls Init,
 * sets the callback and calls Show with the texts. A press does not close the box; that takes
 * Release.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A question with two buttons.</summary>
public sealed class MessageBox2 : Behaviour
{
    public const string Path = "prefabs/orvLUMO/MessageBox2";

    public Action<RESULT>? m_callback;

    public required DialogFrame Paper { get; init; }

    public void Init() => m_callback = null;

    public void Show(string textPositive, string textNegative, string textMessage)
    {
        Paper.Say(FormatTextCodeToUICode.ConvertToUICode(textMessage));
        Paper.SetAnswer(0, textPositive);
        Paper.SetAnswer(1, textNegative);
    }

    public new void Release() => Scene.Destroy(Node);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        MessageBox2 box = root.Add(new MessageBox2 { Paper = root.Question("glyph_help-circle", ButtonKind.Plain, ButtonKind.Yes, ButtonKind.Plain) });
        // The field is read at the press, so a callback set later still counts, and null makes the
        // press do nothing.
        box.Paper.Answers[0].OnClick.Set(() => box.m_callback?.Invoke(RESULT.YES));
        box.Paper.Answers[1].OnClick.Set(() => box.m_callback?.Invoke(RESULT.NO));
    });

    public enum RESULT
    {
        YES, NO
    }
}
