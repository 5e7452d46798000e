/*
 * Asks a question with two buttons, all set up by one call of InitWindow. Neither button closes
 * the dialog, so both callbacks have to. KEY_CLEAR presses "no", the last active button, unless
 * SetCancelAction has put something else in its place.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A question: button 0 is yes, 1 is no.</summary>
public sealed class ResizableYesOrNoDialog : Dialog_Base
{
    public const string Path = "prefabs/orvLUMO/Dialog/ResizableYesOrNo";

    public bool freeSize
    {
        // True gives width 0, to follow the text; false gives 480.
        set => FollowText(value);
    }

    public static ResizableYesOrNoDialog CreateWindow(Node? parent = null, int addDepth = Sizes.WindowDepth) =>
        Open<ResizableYesOrNoDialog>(Path, parent, addDepth: addDepth);

    [Spare]
    public void SetStartFocus(int btnNo) => SetFocus(btnNo);

    /// <param name="focusNum">The button at which keys and pads begin.</param>
    public void InitWindow(int focusNum, string message, int yesMessageIndex, int noMessageIndex, Action yesCallback, Action noCallback)
    {
        SetMessageText(message);
        SetButtonText(0, Util.getGameMessage(yesMessageIndex));
        SetButtonText(1, Util.getGameMessage(noMessageIndex));
        SetButtonAction(0, yesCallback);
        SetButtonAction(1, noCallback);
        // Out of range numbers are limited to the two buttons: -1 begins at yes, 5 at no.
        SetFocus(focusNum);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
        root.Add(new ResizableYesOrNoDialog { Window = root.Question("glyph_help-circle", ButtonKind.Plain, ButtonKind.Yes, ButtonKind.Plain) }));
}
