using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace yxMobile;

/// <summary>Signs the player in: by itself when it can, else as a guest or through the portal's page in the browser. First come the terms of use.</summary>
[SuppressMessage("Reliability", "CA1001", Justification = "release lets go of the requests.")]
public sealed partial class AccountAuthControlMirel : BaseFrameBehaviour
{
    private const string Caller = nameof(AccountAuthControlMirel);
    private const int LeaveYes = 724, LeaveNo = 725;

    /// <summary>Both buttons and what belongs to them.</summary>
    public required Node m_choice;
    public required Node m_waiting;
    public required Button m_guest;

    private readonly MultiKeyInput m_keys = new();
    private Way _way;
    private bool _signedIn;

    private enum Way
    {
        None, Guest, Login, Token
    }

    /// <param name="isError">Lets the player choose first.</param>
    public void initialize(bool isError)
    {
        AppNotificationManager.Initialize();
        Run(SignIn(!isError));
    }

    public void release()
    {
        _connection.Dispose();
        _session.Dispose();
        _listener?.Dispose();
        _listener = null;
        Game.m_browserControllerSW?.ResetStat();
    }

    public override bool CheckFocus() => m_choice.Active;

    public void OnClickGuest() => _way = Way.Guest;

    public void OnClickLogin() => _way = Way.Login;

    protected override void Destroyed() => release();

    private IEnumerator SignIn(bool automatic)
    {
        yield return Agree();
        if (Game is { m_authStatus: < 0 })
        {
            GameDataSet.setConnectSessionId("", Caller, true); // the portal knows no member of it: the same answer would come again
        }
        if (automatic)
        {
            yield return TryKnown();
        }
        while (!_signedIn)
        {
            yield return Choose();
            yield return _way switch
            {
                Way.Guest => AskGuest(),
                Way.Login => Visit(),
                _ => TryKnown(),
            };
        }
        Game.setGameMode(GameDataSet.GAMEMODE.NEWS, Caller);
    }

    /// <summary>Until a button is clicked, or the browser hands over a login that was finished late.</summary>
    private IEnumerator Choose()
    {
        _way = Way.None;
        Wait(false);
        if (InputPoller.IsPadMode)
        {
            EventCamera.Scheme = Scheme.Controller; // whoever holds a pad sees at once where it is
        }
        Node.Get<FocusScope>()!.First = m_guest.Node;
        while (_way == Way.None)
        {
            yield return null;
            if (IsAskedToLeave())
            {
                AskToLeave();
            }
            _way = _way == Way.None && NewToken().Length > 0 ? Way.Token : _way;
        }
        Wait(true);
    }

    private bool IsAskedToLeave() =>
        Node.Get<FocusScope>()!.IsTop && m_keys.oneCheckBack();

    private void AskToLeave()
    {
        ResizableYesOrNoDialog dialog = ResizableYesOrNoDialog.CreateWindow();
        dialog.InitWindow(1, Texts.SELECT_LEAVE_QUESTION, LeaveYes, LeaveNo, () =>
        {
            dialog.Close();
            Game.setGameMode(GameDataSet.GAMEMODE.APP_EXIT, Caller);
        }, dialog.Close);
    }

    private void Wait(bool wait)
    {
        m_choice.Active = !wait;
        m_waiting.Active = wait;
    }
}
