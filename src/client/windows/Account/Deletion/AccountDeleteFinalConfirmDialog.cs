/*
 * Puts the question with a cancel and a delete button, whose handlers in the base class set the
 * state; it has no work per frame.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Asks once more.</summary>
public sealed class AccountDeleteFinalConfirmDialog : AccountDeleteStep
{
    public const string Path = "prefabs/orvLUMO/Account/AccountDeleteFinalConfirmDialog";

    private AccountDeleteFinalConfirmDialog(Node root) : base(root)
    {
        Message.Text = Texts.ACCOUNT_DELETE_SURE;
        // Keys start on cancel, so a hasty confirm backs out.
        Window.Focus.First = AddCancel().Node;
        AddDelete(Texts.SELECT_DELETE);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new AccountDeleteFinalConfirmDialog(root)));
}
