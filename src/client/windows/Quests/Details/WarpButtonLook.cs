using static yxMobile.CAdventureNoteWindow;

namespace yxMobile;

/// <summary>How the button of a quest's warp looks: gold to the reward, plain to the beginning, flat while the player cannot go.</summary>
internal static class WarpButtonLook
{
    public static void Show(Button button, WarpType type) => Show(button, type == WarpType.Complete ? ButtonKind.Reward : ButtonKind.Plain, type != WarpType.Invalid);

    /// <param name="usable">False for a button that only tells why it does nothing.</param>
    public static void Show(Button button, ButtonKind kind, bool usable)
    {
        ButtonSkin skin = button.Node.Get<ButtonSkin>()!;
        skin.Kind = kind;
        skin.IsFlat = !usable;
    }
}
