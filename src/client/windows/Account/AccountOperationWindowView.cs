/*
 * Builds the account window with an empty column, which its opener fills through AddAction, one
 * button for each call.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A button for each thing that can be done with the account.</summary>
public sealed class AccountOperationWindowView : WindowView
{
    public const string Path = "prefabs/orvLUMO/Account/AccountOperationWindow";

    private readonly Flow _actions;

    private AccountOperationWindowView(Node root) : base(root.Window(Texts.ACCOUNT, WindowSize.Small, "sign_account"))
    {
        Window.Body.Paragraph("About", Texts.ACCOUNT_ABOUT);
        _actions = Window.Body.Grid(columns: 1, "Actions", Sizes.Base);
        Window.Footer.Hints((DisplayKeyCode.KEY_SELECT, Texts.HINT_CONFIRM), (DisplayKeyCode.KEY_CLEAR, Texts.MES_INDEX_COMMON_CLOSE_STR));
    }

    /// <summary>
    /// The number is the count of children before the button is added: the first is Action0, the
    /// next Action1, so names within the column differ.
    /// </summary>
    public void AddAction(string text, string icon, ButtonKind kind, Action click) =>
        _actions.Button($"Action{_actions.Node.Children.Count}", text, kind, icon).OnClick.Add(click);

    /// <summary>
    /// Runs when the module loads, so the template is known under its path before a window asks for
    /// it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new AccountOperationWindowView(root)));
}
