/*
 * Posts the deletion request and shows how it ended. init puts up the waiting message and sends
 * the form, then proceed polls the request on each call while _isRunning is set. The first error
 * or finished answer goes through Say, which ends the polling and brings up the button. What the
 * button does depends on _isDeleted: it restarts the game loop after a deletion, and otherwise
 * sets the state to DELETE.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Asks the portal to delete the account, and tells how that ended. Afterwards the game begins anew, with nobody.</summary>
[SuppressMessage("Design", "CA1001", Justification = "The request ends with the component.")]
public sealed class AccountDeleteDialog : AccountDeleteStep
{
    public const string Path = "prefabs/orvLUMO/Account/AccountDeleteDialog";

    private readonly WaitingFlame _waiting;
    private readonly Button _button;
    private readonly Util.WWWConnect _request = new();
    private bool _isRunning, _isDeleted;

    private AccountDeleteDialog(Node root) : base(root)
    {
        _waiting = Window.Footer.Put(Window.Footer.Node.Waiting(depth: Window.Footer.Depth));
        _button = Window.Footer.Button("Done", Texts.MES_INDEX_TRADE_RESULT_BTN_OK, ButtonKind.Yes).Cancels();
        _button.OnClick.Add(GoOn);
    }

    public override void init()
    {
        base.init();
        Say(Texts.ACCOUNT_DELETING, isRunning: true);
        var form = new WWWForm();
        form.AddField("connect_session_id", GameDataSet.connectSessionId);
        _request.httpRequestPostAccess(ORV_url.getAccess(ORV_url.ACCESS_INDEX.ACCOUNT_DELETE), form);
    }

    public override void proceed()
    {
        // Once the outcome is told, the request is not read again, so the answer is handled and
        // logged a single time.
        if (!_isRunning)
        {
            return;
        }
        // Errors are looked at before the finished state, so a failed request is not parsed as an
        // answer.
        if (_request.httpRequestError() is { } error)
        {
            Log.Warning($"The account was not deleted: {error}");
            Say(Texts.ACCOUNT_DELETE_FAILED, isRunning: false);
        }
        else if (_request.httpRequestState())
        {
            _isDeleted = Util.jsonGetValue2(BrowserControllerSW.wrapJsonObject(BrowserControllerSW.Wrapper,
                _request.httpResponseText() ?? ""), BrowserControllerSW.Wrapper, "result") == "1";
            if (_isDeleted)
            {
                // Runs as soon as the answer is in, and does not wait for the button.
                GameDataSet.forgetDeletedAccount();
            }
            Say(_isDeleted ? Texts.ACCOUNT_DELETED : Texts.ACCOUNT_DELETE_FAILED, isRunning: false);
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new AccountDeleteDialog(root)));

    protected override void Destroyed() => _request.Dispose();

    private void GoOn()
    {
        if (_isDeleted)
        {
            GameLoop.RebootGameLoop();
        }
        else
        {
            State = DeleteDialogState.DELETE;
        }
    }

    /// <summary>
    /// Flame and button exclude each other: the player can go on only when nothing is running.
    /// </summary>
    private void Say(string message, bool isRunning)
    {
        _isRunning = isRunning;
        Message.Text = message;
        _waiting.SetShown(isRunning);
        _button.SetShown(!isRunning);
        _button.IsEnabled = !isRunning;
    }
}
