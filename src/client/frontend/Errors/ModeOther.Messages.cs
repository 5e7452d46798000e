namespace mainMode;

public sealed partial class ModeOther
{
    /// <summary>Milliseconds that a message stays without a touch.</summary>
    private const int MessageTime = 5000;

    private bool IsAnswered => m_multiKeyInput.oneCheckKey(DisplayKeyCode.KEY_TOUCH_1) || m_multiKeyInput.oneCheckKey(DisplayKeyCode.KEY_SELECT);

    private void modeErrorMessage(GameDataSet game)
    {
        if (game.serverErrorRetryDialogPlay(m_multiKeyInput) == 0)
        {
            if (game.m_errMessageNoWaitMode)
            {
                game.setErrMessageNoWaitMode(false);
                Leave(game, GameDataSet.GAMEMODE.GRAPHICTITLE, "ModeOther.modeErrorMessage().errMessageNoWaitMode");
                return;
            }
            else if (JavaSystem.currentTimeMillisStatic() > game.m_errMessageStartTime + MessageTime || IsAnswered)
            {
                Leave(game, GameDataSet.GAMEMODE.GRAPHICTITLE, "ModeOther.modeErrorMessage()");
                return;
            }
        }
        if (m_otherMessage.Live())
        {
            return;
        }
        if (game.m_serverErrorRetryOFF)
        {
            ShowMessage(game.m_errMessage1);
        }
    }

    private void Leave(GameDataSet game, GameDataSet.GAMEMODE next, string from)
    {
        Connection.cleanup();
        game.EndZoneHalt();
        game.setGameMode(next, from);
        CloseMessage();
    }

    /// <summary>The player did nothing for too long, or a zone could not be built. They come back when they like.</summary>
    private void modeNoControlError(GameDataSet game)
    {
        if (m_multiKeyInput.oneCheckOffKey(DisplayKeyCode.KEY_TOUCH_1) || m_multiKeyInput.oneCheckKey(DisplayKeyCode.KEY_SELECT))
        {
            CloseMessage();
            game.setGameMode(GameDataSet.GAMEMODE.GRAPHICTITLE, "ModeOther.modeNoControlError()");
        }
        else if (!m_otherMessage.Live())
        {
            string advice = Texts.START_TO_TITLE;
            ShowMessage(game.m_errMessage1.Length == 0 ? advice : $"{game.m_errMessage1}\n\n{advice}");
        }
    }
}
