/*
 * Runs one frame: run does the work, then draw paints. Inside run the connection comes first, then
 * the clock, typed texts and keys, then the connection's state and received messages, and only
 * then the mode, so the mode works with this frame's input. Requests, vibration and music follow
 * it.
 */
namespace yxMobile;

/// <summary>The order of a frame.</summary>
public sealed partial class GameMain
{
    /// <summary>
    /// The error count last seen by TellUnstable.
    /// </summary>
    private int m_errCount;

    /// <summary>First in every frame. The caller handles exceptions.</summary>
    public void run()
    {
        // -1 means that no change is wanted. A change is made before Connection.run, so the whole
        // frame uses one connection.
        if (Game.TakeConnectionChange() is var type and not -1)
        {
            connectionTypeSet(type);
        }
        Connection.run();
        GameDataSet.sendRewardAdDelayListProceed();
        // Only queues the finished text; processIMEEventList below delivers it in this same frame.
        TakeTyped();
        timeCount(Game);

        long start = JavaSystem.currentTimeMillisStatic();
        Requests.setCurrentClientTime();
        processIMEEventList();
        bool anyKey = processEventList();
        m_multiKeyInput.proceed();
        // processEventList has already called keyEventProceed once for each event; a frame without
        // events still needs one call.
        if (!anyKey)
        {
            Game.keyEventProceed();
        }
        Connection.proceed();
        networkManager();
        Receive(Game);
        m_packetAnswerManager.proceed();
        AnswerWait.ProceedAll();
        // Comes after the key events, which renew the time of the last touch.
        noControlCheck();
        runMode();
        Requests.proceed();
        Vibration.proceed();
        Music.proceed();

        Game.setProcessTime(JavaSystem.currentTimeMillisStatic() - start);
        TellUnstable(Game);
        if (BootOption.getDebugDispViewMode() && Utilzq3d.getLogStr() is { } line)
        {
            Game.addSystemMessage(line);
        }
    }

    /// <summary>After <see cref="run"/> in every frame.</summary>
    public void draw()
    {
        Game.mainModeDraw();
        m_appFooter.draw();
        m_ime.imeDraw();
    }

    /// <summary>The current mode and those who bring it its resources.</summary>
    public void runMode()
    {
        // Runs before the mode, so a text that the mode asks for now opens the keyboard in the
        // next frame.
        AskForText();
        Game.mainModeProceed();
        m_appFooter.proceed();
        float seconds = Game.m_oneFlameSpeed;
        Gachas.proceed(seconds);
        Resources.proceed(seconds);
        TextureArray.getCommon().proceed(seconds);
        ResPool.getCommonPool().proceed(seconds);
        DownloadResourceInfoManager.getInstance().proceed(seconds);
    }

    private void Receive(GameDataSet game)
    {
        long start = JavaSystem.currentTimeMillisStatic();
        m_recvMessage.proceed();
        long time = JavaSystem.currentTimeMillisStatic() - start;
        if (BootOption.getDispRecvProceedTimeMode() && time >= 1)
        {
            game.addSystemMessage($"proceedTime={time}");
        }
    }

    /// <summary>Each new error of the connection is told once.</summary>
    private void TellUnstable(GameDataSet game)
    {
        int errors = Connection.getErrCount();
        // Going from 0 to 2 errors gives one notice, staying at 2 gives none, and falling to 0 is
        // stored silently. Errors during a zone halt are stored too, so they are not told
        // afterwards.
        if (errors == m_errCount)
        {
            return;
        }
        m_errCount = errors;
        if (m_errCount > 0 && !game.m_zoneHalt) // -1: this kind of connection does not count errors
        {
            BriefNotices.add(Texts.MES_UNSTABLE_CONNECTION, 255, 255, 255);
        }
    }
}
