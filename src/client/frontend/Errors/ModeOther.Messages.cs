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
            if (game.isErrorGameEnd())
            {
                if (IsAnswered)
                {
                    Util.ApplicationQuit(true);
                }
            }
            else if (game.m_errMessageNoWaitMode)
            {
                game.m_errMessageNoWaitMode = false;
                GameDataSet.GAMEMODE next = game.m_gameModeNext == GameDataSet.GAMEMODE.NEWS ? GameDataSet.GAMEMODE.NEWS : GameDataSet.GAMEMODE.GRAPHICTITLE;
                game.m_gameModeNext = GameDataSet.GAMEMODE.NONE;
                Leave(game, next, "ModeOther.modeErrorMessage().errMessageNoWaitMode");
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
        string end = game.isErrorGameEnd() ? Texts.START_GAME_ENDS : "";
        if (game.m_serverErrorRetryOFF)
        {
            ShowMessage(game.m_errMessage1 + (end.Length > 0 ? "\n\n" + end : ""));
        }
        else if (end.Length > 0)
        {
            ShowMessage(end);
        }
    }

    private void Leave(GameDataSet game, GameDataSet.GAMEMODE next, string from)
    {
        Connection.cleanup();
        game.m_zoneHalt = false;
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
