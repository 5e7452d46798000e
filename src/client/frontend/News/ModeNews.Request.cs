/*
 * Runs the portal request as a small state machine that ProceedRequest moves on by at most one
 * step a call, so that nothing blocks. Build leads to Receive; a failed try may go through Pause
 * back to Receive, and the end of the last try leads to WaitForModels. There the result is held
 * until the models are ready, then ReadAndDecide passes it to Decide. URL and form stay in fields,
 * so each retry sends the same request.
 */
using System.Text;

namespace mainMode;

/// <summary>One request to the portal. It tries again three times while that can help.</summary>
public sealed partial class ModeNews
{
    private const int RETRY_MAX = 3;

    /// <summary>Milliseconds that each try waits longer than the one before.</summary>
    private const int RetryPause = 5000;

    private Step m_httpCase;
    private string m_httpUrl = "";
    private WWWForm? m_postParams;
    private long m_waitStartTime;
    private int m_retryCount;

    /// <summary>Null when no answer came.</summary>
    private byte[]? m_buff;

    private enum Step
    {
        Build, Pause, Send, Receive, WaitForModels
    }

    private void ProceedRequest(GameDataSet game)
    {
        switch (m_httpCase)
        {
            case Step.Build:
                BuildRequest(game);
                Send();
                break;
            // The wait grows with the count, which TakeEnd raises before the pause: 5000 ms before
            // the first retry, then 10000 and 15000. Until then no case matches and the call does
            // nothing.
            case Step.Pause when JavaSystem.currentTimeMillisStatic() >= m_waitStartTime + m_retryCount * RetryPause:
                Send();
                break;
            case Step.Receive when Util.httpRequestState():
                TakeEnd();
                break;
            case Step.WaitForModels when HeldModels.initialized:
                ReadAndDecide(game);
                break;
        }
    }

    private void BuildRequest(GameDataSet game)
    {
        string url = Util.addUrlParam(GameDataSet.getAuthConnectUri(), $"bid={GameDataSet.getSiteBid()}&lid=MemberCheck");
        // Null makes Send use the plain request without a form, so a form from an earlier request
        // must not remain here.
        m_postParams = null;
        if (AppInfo.buildSetting == AppInfo.BUILD_TYPE.BUILD_KILN_DEV)
        {
            url = game.addNullDocomo(url);
        }
        else
        {
            m_postParams = new();
            m_postParams.AddField("connSessId", GameDataSet.connectSessionId);
            m_postParams.AddField("connect_id", AppInfo.LoginInfo.loginId);
            m_postParams.AddField("connect_pw", AppInfo.LoginInfo.loginPassword);
            m_postParams.AddField("connect_uid", AppInfo.LoginInfo.loginUid);
            m_postParams.AddField("migration_key", game.m_migrationKey);
            m_postParams.AddField("migration_account_id", game.m_migrationAccountId);
            m_postParams.AddField("migration_match_id", game.m_migrationMatchId);
            m_postParams.AddField("old_game_uid", game.m_migrationGameUid);
        }
        // For freemypage only the exact text "1" gives 1; null or any other text gives 0.
        foreach (string wish in (string[])["newsget=1", "gameinfoget=1", "msgfeedget=1", "slget=1", "chrselbannerget=1", "alsend=1",
            "freemypage=" + (GameDataSet.m_FreeMyPageParam == "1" ? 1 : 0)])
        {
            url = Util.addUrlParam(url, wish);
        }
        url = GameDataSet.addUrlParamAppParam(GameDataSet.addAppPlatformType(url));
        url = Util.addUrlParam(url, "locale_date=" + Util.getLocaleDate());
        m_httpUrl = Util.addUrlParam(url, "DEVICE_PLATFORM=Android");
        (m_waitStartTime, m_retryCount) = (0, 0);
    }

    private void Send()
    {
        if (m_postParams is { } form)
        {
            Util.httpRequestPostAccess(m_httpUrl, form);
        }
        else
        {
            Util.httpRequestAccess(m_httpUrl);
        }
        m_httpCase = Step.Receive;
    }

    private void TakeEnd()
    {
        m_buff = null;
        // The download has to be read before the request is disposed of below. With RETRY_MAX at 3
        // there are at most four sends; an error that allows no retry leaves m_buff null and still
        // moves on.
        if (Util.httpRequestError() is null)
        {
            m_buff = Util.httpRequestDownload(0);
        }
        else if (m_retryCount < RETRY_MAX && Util.httpTimeErrorRetry())
        {
            (m_httpCase, m_waitStartTime) = (Step.Pause, JavaSystem.currentTimeMillisStatic());
            m_retryCount++;
            Util.httpRequestDispose();
            return;
        }
        Util.httpRequestDispose();
        m_httpCase = Step.WaitForModels;
    }

    /// <summary>The player does not wait for a silent portal any longer: it counts as one that does not answer.</summary>
    private void GiveUp()
    {
        // Works during a try as well as in the pause between two, and skips the retries that are
        // left.
        Util.httpRequestDispose();
        (m_buff, m_httpCase) = (null, Step.WaitForModels);
    }

    private void ReadAndDecide(GameDataSet game)
    {
        // A missing answer becomes an empty text and takes the same way through Read and Decide as
        // a real one.
        string text = Encoding.UTF8.GetString(m_buff ?? []);
        (m_buff, m_httpCase) = (null, Step.Build);
        GameMain.forceGuiManagerUIInit();
        StartBackground.showConnectInfo(false);
        // Old text must be gone before Decide runs, because setModeNews opens the window for
        // whatever text it finds.
        m_newsText = "";
        Decide(game, Read(game, text));
    }
}
