/*
 * Shows a message over one confirm button and calls m_callback when that is pressed. Show changes
 * the message alone, as the button gets its text while the template is built. Pressing does not
 * close the box, so the callback has to see to that.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A notice with one button.</summary>
public sealed class MessageBox3 : Behaviour
{
    public const string Path = "prefabs/orvLUMO/MessageBox3";

    /// <summary>The button was pressed.</summary>
    public Action? m_callback;

    public required DialogFrame Paper { get; init; }

    /// <summary>
    /// Drops the last owner's callback, which a reused box would otherwise still call.
    /// </summary>
    public void Init() => m_callback = null;

    public void Show(string textMessage) => Paper.Say(FormatTextCodeToUICode.ConvertToUICode(textMessage));

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        MessageBox3 box = root.Add(new MessageBox3 { Paper = root.Question("glyph_information", ButtonKind.Yes, ButtonKind.Plain) });
        root.Add<FinderMessageBox>();
        box.Paper.SetAnswer(0, Util.getGameMessageFromLabel("MES_INDEX_COMMON_CONFIRM_STR", "OK"));
        box.Paper.Answers[0].OnClick.Set(() => box.m_callback?.Invoke());
    });
}
