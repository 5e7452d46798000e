/*
 * Asks for consent before the deletion goes on: the button for the next step can be pressed only
 * while the switch is on. The constructor builds the parts and ties the button to the switch, and
 * init puts both back to the start.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Tells what is lost. The player has to tick that before it goes on.</summary>
public sealed class AccountDeleteConfirmDialog : AccountDeleteStep
{
    public const string Path = "prefabs/orvLUMO/Account/AccountDeleteConfirmDialog";

    private readonly Toggle _consent;
    private readonly Button _delete;

    private AccountDeleteConfirmDialog(Node root) : base(root)
    {
        Message.Text = Texts.ACCOUNT_DELETE_ABOUT;
        Flow agreement = Window.Body.Row("Agreement").On(Ground.Well);
        agreement.Paragraph("Text", Texts.ACCOUNT_DELETE_CONSENT, TextStyle.Strong);
        _consent = agreement.Switch("Consent");
        AddCancel();
        _delete = AddDelete(Texts.MAKE_NEXT);
        _consent.OnChange.Add(FollowConsent);
    }

    public override void init()
    {
        base.init();
        // Set without notice does not run FollowConsent, so it is called by hand; otherwise the
        // button could stay enabled from an earlier yes.
        _consent.Set(false, notify: false);
        FollowConsent();
        Window.Focus.First = _consent.Node;
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new AccountDeleteConfirmDialog(root)));

    private void FollowConsent() => _delete.IsEnabled = _consent.Value;
}
