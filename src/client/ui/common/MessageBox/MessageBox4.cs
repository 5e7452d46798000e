/*
 * Shows a message with one button whose text the caller chooses, and on demand a flame for a wait.
 * SetParam writes both texts, ShowKuruKuru switches the flame, and a press calls m_callback. The
 * box stays until Release destroys it.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A notice with one button of its own text, or a wait.</summary>
public sealed class MessageBox4 : Behaviour
{
    public const string Path = "prefabs/orvLUMO/MessageBox4";
    private const int FlameRoom = 72;

    public Action? m_callback;

    public required DialogFrame Paper { get; init; }
    public required Node Waiting { get; init; }

    public void Init() => m_callback = null;

    [Spare]
    public void Show(string btnText, string textMessage)
    {
        // SetParam leaves the node as it is, so a hidden box needs this to be seen again.
        Node.Active = true;
        SetParam(btnText, textMessage);
    }

    public void SetParam(string btnText, string textMessage)
    {
        Paper.Say(FormatTextCodeToUICode.ConvertToUICode(textMessage));
        Paper.SetAnswer(0, btnText);
    }

    /// <summary>The flame that says "please wait".</summary>
    public void ShowKuruKuru(bool f)
    {
        Waiting.Active = f;
        // The room must change with the flame: 72 keeps it clear of text and button, 0 closes the
        // gap again.
        Paper.MiddleHeight = f ? FlameRoom : 0;
    }

    public new void Release() => Scene.Destroy(Node);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        DialogFrame paper = root.Question("glyph_information", ButtonKind.Yes, ButtonKind.Plain);
        Node waiting = paper.Middle.Add("Flame");
        waiting.Waiting();
        waiting.Active = false;
        MessageBox4 box = root.Add(new MessageBox4 { Paper = paper, Waiting = waiting });
        paper.Answers[0].OnClick.Set(() => box.m_callback?.Invoke());
    });
}
