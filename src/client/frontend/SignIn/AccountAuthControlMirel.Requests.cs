using System.Collections;

namespace yxMobile;

/// <summary>The ways in.</summary>
public sealed partial class AccountAuthControlMirel
{
    private const string Failed = "SIGN_IN_FAILED";

    /// <summary>Seconds before each further try.</summary>
    private static readonly float[] s_pauses = [5, 10];

    /// <summary>A token signs in once.</summary>
    private static readonly HashSet<string> s_usedTokens = [];

    private readonly Util.WWWConnect _connection = new();
    private readonly ConnectAuthApi _session = new();
    private SessionAnswer? _answer;

    /// <returns>An empty text when there is none that was not used.</returns>
    private static string NewToken()
    {
        string token = GameDataSet.tokenId.Length > 0 ? GameDataSet.tokenId : StartDownload.appDeepLinkToken;
        return s_usedTokens.Contains(token) ? "" : token;
    }

    /// <summary>With what this machine knows: a login from the browser, the last session, the guest of before.</summary>
    private IEnumerator TryKnown()
    {
        if (NewToken() is { Length: > 0 } token)
        {
            s_usedTokens.Add(token);
            yield return Ask(ORV_url.ACCESS_INDEX.CONNECT_TOKEN_AUTH, ("token", token));
            yield return Finish(false);
            yield break;
        }
        if (GameDataSet.connectSessionId.Length > 0)
        {
            yield return AskSession();
            if (_answer?.errCode != SessionAnswer.NotValid)
            {
                yield return Finish(GameDataSet.mirelGuestId.Length > 0);
                yield break;
            }
        }
        if (GameDataSet.mirelGuestId.Length > 0)
        {
            yield return AskGuest();
        }
    }

    private IEnumerator AskGuest()
    {
        if (GameDataSet.mirelGuestId.Length == 0)
        {
            GameDataSet.readGuestAgain();
        }
        yield return Ask(ORV_url.ACCESS_INDEX.CONNECT_ACCOUNT_CREATE, ("uuid", GameDataSet.getUuidEncoded()), ("guest_id", GameDataSet.mirelGuestId));
        if (_answer is { IsSignedIn: true, guest_id.Length: > 0 } answer)
        {
            GameDataSet.setMirelGuestId(answer.guest_id); // the portal was shown the old one, so it may renew it
        }
        yield return Finish(true);
    }

    private IEnumerator AskSession()
    {
        _isGivenUp = false;
        for (int tries = 0; ; tries++)
        {
            _session.Request(Caller);
            while (!_session.isDone && !IsGivenUp())
            {
                yield return null;
            }
            if (_isGivenUp)
            {
                _session.Dispose();
                _answer = null;
                yield break;
            }
            _answer = _session.Answer;
            if (_session.m_errCode == SessionAnswer.NotValid)
            {
                GameDataSet.setConnectSessionId("", Caller, true);
            }
            bool again = _session.m_errCode == SessionAnswer.TryAgain || _session.IsFailed && _session.isTimeErrorRetry();
            if (!again || tries == s_pauses.Length)
            {
                yield break;
            }
            for (double end = FrameTime.RealNow + s_pauses[tries]; FrameTime.RealNow < end;)
            {
                if (IsGivenUp())
                {
                    yield break;
                }
                yield return null;
            }
        }
    }

    private IEnumerator Ask(ORV_url.ACCESS_INDEX address, params (string Name, string Value)[] fields)
    {
        _answer = null;
        var form = new WWWForm();
        form.AddField("connect_app_id", BrowserControllerSW.connectAppID);
        foreach ((string name, string value) in fields)
        {
            form.AddField(name, value);
        }
        _connection.httpRequestPostAccess(ORV_url.getAccess(address), form);
        yield return Receive();
        _answer = _received is null ? null : SessionAnswer.Read(_received);
    }

    /// <summary>Keeps who the player is, or says why not.</summary>
    /// <param name="guest">The way was that of a guest; for answers that do not tell.</param>
    private IEnumerator Finish(bool guest)
    {
        if (_answer is { IsSignedIn: true } answer)
        {
            answer.Keep(Caller);
            if (!string.IsNullOrEmpty(answer.guest_id) && GameDataSet.mirelGuestId.Length == 0) // a session may be somebody else's; the guest's only key stays
            {
                GameDataSet.setMirelGuestId(answer.guest_id);
            }
            GameDataSet.isGuestOnlyAccount = answer.guest_only is { } only ? only != 0 : guest;
            _signedIn = true;
            yield break;
        }
        if (_isGivenUp)
        {
            yield break;
        }
        string message = _answer?.errMsg is { Length: > 0 } reason ? reason : Util.getGameMessageFromLabel(Failed);
        yield return Tell(message, "MES_INDEX_COMMON_CLOSE_STR");
    }

    private string? _received;

    /// <summary>The player went back to the choice instead of waiting for an answer.</summary>
    private bool _isGivenUp;

    private bool IsGivenUp() => _isGivenUp |= m_waiting.Active && m_keys.oneCheckBack();

    /// <summary>Waits for the answer. It is null when none came.</summary>
    private IEnumerator Receive()
    {
        _isGivenUp = false;
        _connection.httpTimeoutMSec = ConnectAuthApi.HTTP_TIMEOUT_MSEC;
        string? error;
        while ((error = _connection.httpRequestError()) is null && !_connection.httpRequestState() && !IsGivenUp())
        {
            yield return null;
        }
        _received = error is null && !_isGivenUp ? _connection.httpResponseText() : null;
        if (error is not null)
        {
            Log.Warning($"Sign-in: {error}");
        }
        _connection.Dispose();
    }

    /// <summary>Waits until the player has closed the notice.</summary>
    private IEnumerator Tell(string message, string buttonLabel)
    {
        m_waiting.Active = false;
        ResizableConfirmDialog dialog = ResizableConfirmDialog.CreateWindow();
        dialog.SetMessageText(message);
        dialog.SetButtonText(0, Util.getGameMessageFromLabel(buttonLabel));
        dialog.SetButtonAction(0, dialog.Close);
        while (dialog.Live())
        {
            yield return null;
        }
        m_waiting.Active = true;
    }
}
