namespace yxMobile;

/// <summary>What the root object calls every frame, in this order.</summary>
public sealed partial class Launcher
{
    /// <summary>Ends the last frame for the keys: what was pressed or released in it no longer counts as new.</summary>
    public void postProcessEvent() => m_multiKeyInput.postProceed();

    /// <summary>Takes what the player did.</summary>
    public void processEvent()
    {
        InputPoller.UpdateEvent();
        foreach (KeyEventData data in InputPoller.EventQueue)
        {
            if (!InputPoller.IsDue(data))
            {
                continue;
            }
            m_multiKeyInput.keyEvent(data.type, data.keyCode, JavaSystem.currentTimeMillisStatic());
            m_GameMain?.processEvent(data.type, data.keyCode);
            InputPoller.RemoveKeyEvent(data);
        }
        m_multiKeyInput.proceed();
    }

    /// <summary>When the game fails, the error log has it too, and the rest of the frame is left out.</summary>
    public void run()
    {
        if (ResolutionSetting.RotateScreenCheck() && ResolutionSetting.RotateONOFFCheck())
        {
            m_GameMain?.rotateSetting();
        }
        EngineLink.getCommon().preUpdateAll();
        try
        {
            m_GameMain?.run();
        }
        catch (Exception e)
        {
            Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET)?.addErrLogException("GameMain.run", e);
            throw;
        }
        EngineLink.getCommon().updateAll();
        Util.sceneChangeProceed();
    }

    public void draw() => m_GameMain?.draw();
}
