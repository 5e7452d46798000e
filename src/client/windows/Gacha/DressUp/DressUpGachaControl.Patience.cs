using static yxMobile.ItemGachaManager;

namespace yxMobile;

/// <summary>
/// What happens when the server does not answer, or the connection was lost between paying and the result. The same request goes out again under
/// its old name: the server pays a name once, and tells its prizes as often as it is asked.
/// </summary>
public sealed partial class DressUpGachaControl
{
    /// <summary>Milliseconds without a word from the server, and how often it is asked again.</summary>
    private const int Patience = 10_000, MostTries = 3;

    private long _askedAt;
    private int _tries;

    private static long Now => JavaSystem.currentTimeMillisStatic();

    private void BeginToWait() => (_askedAt, _tries) = (Now, 0);

    private void CheckLoadTime(ItemGachaManager gachas)
    {
        if (Now - _askedAt >= Patience * MostTries)
        {
            gachas.changeLoadState(m_type, LoadState.ERROR);
        }
    }

    private void AskAgainForPlay(ItemGachaManager gachas)
    {
        if (gachas.getStateData(m_type)?.m_playData is { } play
            && !AskAgain(() => gachas.requestPlay(m_type, play.m_gachaId, play.m_playMode, play.m_playCount, play.m_useGeneralFreeTicket, play.m_transactionId)))
        {
            gachas.setLastResultCode(m_type, (int)GachaPlayResult.ERROR_REQ_TIMEOUT);
            gachas.changePlayState(m_type, PlayState.ERROR);
        }
    }

    private void AskAgainForBonus(ItemGachaManager gachas)
    {
        if (gachas.getStateData(m_type)?.m_bonusData is { } bonus
            && !AskAgain(() => gachas.requestBonusGetItem(m_type, bonus.m_gachaId, bonus.m_bonusGachaItemId, bonus.m_transactionId)))
        {
            gachas.setLastResultCode(m_type, (int)GachaPlayResult.ERROR_REQ_TIMEOUT);
            gachas.changeBonusState(m_type, BonusState.ERROR);
        }
    }

    private bool IsOverdue() => !m_useDebug && Now - _askedAt >= Patience;

    /// <returns>False when it was asked often enough.</returns>
    private bool AskAgain(Func<bool> request)
    {
        if (_tries == MostTries)
        {
            return false;
        }
        request(); // one that cannot be sent now counts: the connection may stay lost
        (_askedAt, _tries) = (Now, _tries + 1);
        return true;
    }
}
