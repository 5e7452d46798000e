/*
 * Shows a message with a single button in a question frame. InitWindow fills in text, label and
 * action in one call, and Dialog_Base does the rest, so KEY_CLEAR presses that button too unless a
 * cancel action is set.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A notice with one button.</summary>
public sealed class ResizableConfirmDialog : Dialog_Base
{
    public const string Path = "prefabs/orvLUMO/Dialog/ResizableConfirm";

    public bool freeSize
    {
        // True sets the window's width to 0, which lets it follow the text; false fixes it at 480.
        set => FollowText(value);
    }

    public static ResizableConfirmDialog CreateWindow(Node? parent = null, int addDepth = Sizes.WindowDepth) =>
        Open<ResizableConfirmDialog>(Path, parent, addDepth: addDepth);

    /// <param name="buttonCallback">Closes the dialog.</param>
    public void InitWindow(string message, int buttonMessageIndex, Action buttonCallback)
    {
        SetMessageText(message);
        SetButtonText(0, Util.getGameMessage(buttonMessageIndex));
        SetButtonAction(0, buttonCallback);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
        root.Add(new ResizableConfirmDialog { Window = root.Question("glyph_information", ButtonKind.Yes, ButtonKind.Plain) }));
}
