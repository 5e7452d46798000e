/*
 * Steps through what happens after the player left for a web page or shop, one phase at a time.
 * setResumePhase enters OPEN_WEB or OPEN_ESHOP, and proceedResume moves on from there each frame.
 * A page waits for m_checkResume, which the focus and pause handlers set; in the world its
 * requests then go out and repeat while the phase is CONNECTING, until FINISH or ERROR is
 * reported.
 */
namespace yxMobile;

/// <summary>Picking the game up again after a web page or a shop.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Milliseconds until what the page may have changed is asked for again.</summary>
    private const int ResumeInterval = 10000;

    private ResumePhase m_resumePhase;

    /// <summary>The player is back.</summary>
    private bool m_checkResume;

    /// <summary>Milliseconds of the client's clock.</summary>
    public long m_resumeRequestTime { get; private set; }

    public enum ResumePhase
    {
        NONE, OPEN_WEB, BEGIN, CONNECTING, FINISH, ERROR, OPEN_ESHOP, ESHOP_BEGIN
    }

    public ResumePhase getResumePhase() => m_resumePhase;

    /// <summary>Takes a phase that can follow on the current one.</summary>
    /// <param name="force">Takes any.</param>
    public void setResumePhase(ResumePhase phase, bool force)
    {
        // While connecting, only an outcome is taken; a newly opened page or shop is ignored
        // unless forced.
        if (m_resumePhase == ResumePhase.CONNECTING)
        {
            if (phase is ResumePhase.ERROR or ResumePhase.FINISH)
            {
                m_resumePhase = phase;
            }
        }
        else if (m_resumePhase == ResumePhase.NONE && phase is ResumePhase.OPEN_WEB or ResumePhase.OPEN_ESHOP)
        {
            m_resumePhase = phase;
            // Runs only when a page or shop is entered from NONE; a change made by force alone
            // skips it.
            Connection.resumeStart();
        }
        if (force)
        {
            m_resumePhase = phase;
        }
    }

    /// <summary>Every frame.</summary>
    public void proceedResume()
    {
        bool inWorld = m_nowGameMode == GAMEMODE.MAIN;
        switch (m_resumePhase)
        {
            case ResumePhase.NONE:
                // Drops a return seen while nothing was open, so that it can't count for a page
                // opened later.
                m_checkResume = false;
                break;
            case ResumePhase.OPEN_WEB when m_checkResume:
                ResumeFromWeb();
                break;
            case ResumePhase.BEGIN or ResumePhase.ERROR:
                // The request time stays as it is, so after an error the next requests wait for
                // the rest of the running interval.
                m_resumePhase = ResumePhase.CONNECTING;
                break;
            // With requests sent at 5000, the next go out after 15000, at 15001 at the earliest.
            case ResumePhase.CONNECTING when JavaSystem.currentTimeMillisStatic() - m_resumeRequestTime > ResumeInterval:
                if (inWorld)
                {
                    SendResumeRequests();
                }
                else
                {
                    // Outside the world nothing is asked for; the next frame turns FINISH into
                    // NONE.
                    m_resumePhase = ResumePhase.FINISH;
                }
                m_resumeRequestTime = JavaSystem.currentTimeMillisStatic();
                break;
            case ResumePhase.FINISH:
                m_resumePhase = ResumePhase.NONE;
                break;
            // The shop does not wait for m_checkResume. This guarded case must stand before the
            // plain one, which drops the phase outside the world.
            case ResumePhase.OPEN_ESHOP when inWorld:
                m_dressUpGachaWindow.resumeOpenWeb();
                StartResume(ResumePhase.ESHOP_BEGIN);
                break;
            case ResumePhase.OPEN_ESHOP:
                m_resumePhase = ResumePhase.NONE;
                break;
        }
    }

    private void ResumeFromWeb()
    {
        if (m_nowGameMode == GAMEMODE.MAIN)
        {
            Requests.resetCycleTime();
            SendResumeRequests();
            // Sets the request time too, so the first repeat comes a full interval after these
            // requests.
            StartResume(ResumePhase.BEGIN);
            if (m_exclusiveLayer == m_guildWindow)
            {
                m_guildWindow.resumeOpenWeb();
            }
            return;
        }
        if (m_nowGameMode == GAMEMODE.CHARASEL2)
        {
            // Character selection gets its update through this status instead of through requests,
            // so the phase can end at once below.
            CharacterSelect.searchInfoStatus = ModeCharaSel2.SearchInfo.Update;
        }
        m_resumePhase = ResumePhase.NONE;
    }

    private void StartResume(ResumePhase phase)
    {
        m_resumePhase = phase;
        m_resumeRequestTime = JavaSystem.currentTimeMillisStatic();
        GameMain.getInstance().resetFrameTime(); // the time away is no frame
    }

    /// <summary>Asks for all that a page may have changed.</summary>
    private void SendResumeRequests()
    {
        Requests.clientGachaPointRequest();
        Requests.clientAccountPointRequest();
        Requests.clientDeliveryItemNewInfoRequest();
        Requests.clientGachaBadgeInfoRequest(m_gachaBadgeInfo.m_freePlayGachaId);
        Requests.clientCampaignPointPaymentRequest();
        m_dressUpGachaWindow.resumeOpenWeb();
    }
}
