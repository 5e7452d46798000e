using Kit;
using util;
using yxMobile;

namespace Scenes.Pages;

/// <summary>What can be done with the account, and the four dialogs of its deletion. There is no portal, so the last one fails.</summary>
public sealed class AccountDemo : Demo
{
    public override void Build()
    {
        Step("account", static () => Sample.Show(AccountOperationWindowView.Path).Get<AccountOperationWindowView>()!
            .AddAction(Texts.ACCOUNT_DELETE, "glyph_trash-can", ButtonKind.Danger, static () => { }));
        Step("consent", static () => Show(AccountDeleteConfirmDialog.Path));
        Step("consent given", static () => Scene.Find("Consent")!.Get<Toggle>()!.Value = true);
        Step("sure", static () => Show(AccountDeleteFinalConfirmDialog.Path));
        Step("countdown", static () => Show(AccountDeleteCountDownDialog.Path));
        Step("deletion", static () => Show(AccountDeleteDialog.Path));
        Until("no portal", static () => { }, static () =>
        {
            IAccountDeleteDialog dialog = UiRoot.Current!.Node.GetBelow<AccountDeleteDialog>()!;
            dialog.proceed();
            return Scene.Find("Done") is { ActiveInScene: true };
        });
        Step("failed", static () => { });
    }

    private static void Show(string path) => Sample.Show(path).Get<IAccountDeleteDialog>()!.init();
}
