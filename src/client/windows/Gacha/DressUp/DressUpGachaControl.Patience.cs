namespace yxMobile;

/// <summary>
/// What happens when the server does not answer, or the connection was lost between paying and the result. The same request goes out again under
/// its old name: the server pays a name once, and tells its prizes as often as it is asked.
/// </summary>
public sealed partial class DressUpGachaControl
{
    /// <summary>Seconds without a word from the server.</summary>
    private const double Patience = 10;

    /// <summary>How often it is asked again.</summary>
    private const int MostTries = 3;

    private readonly AnswerWait _answer = new();
    private int _tries;

    /// <summary>Begins or ends the wait that belongs to a mode.</summary>
    private void AwaitIn(Mode mode)
    {
        _tries = 0;
        switch (mode)
        {
            case Mode.LOADING:
                _answer.Begin(() => Gachas.changeLoadState(m_type, ItemGachaManager.LoadState.ERROR));
                break;
            case Mode.PLAY_REQUEST_WAIT or Mode.BONUS_REQUEST_WAIT:
                _answer.Begin(OnSilence, Patience);
                break;
            default:
                _answer.End();
                break;
        }
    }

    private void OnSilence()
    {
        if (_tries++ < MostTries)
        {
            AskAgain(Gachas); // one that cannot be sent now counts: the connection may stay lost
            _answer.Begin(OnSilence, Patience);
            return;
        }
        Gachas.setLastResultCode(m_type, (int)ItemGachaManager.GachaPlayResult.ERROR_REQ_TIMEOUT);
        if (m_mode == Mode.PLAY_REQUEST_WAIT)
        {
            Gachas.changePlayState(m_type, ItemGachaManager.PlayState.ERROR);
        }
        else
        {
            Gachas.changeBonusState(m_type, ItemGachaManager.BonusState.ERROR);
        }
    }

    private void AskAgain(ItemGachaManager gachas)
    {
        if (m_mode == Mode.PLAY_REQUEST_WAIT && gachas.getStateData(m_type)?.m_playData is { } play)
        {
            gachas.requestPlay(m_type, play.m_gachaId, play.m_playMode, play.m_playCount, play.m_useGeneralFreeTicket, play.m_transactionId);
        }
        else if (m_mode == Mode.BONUS_REQUEST_WAIT && gachas.getStateData(m_type)?.m_bonusData is { } bonus)
        {
            gachas.requestBonusGetItem(m_type, bonus.m_gachaId, bonus.m_bonusGachaItemId, bonus.m_transactionId);
        }
    }
}
