namespace cutscene;

/// <summary>The timeline runs until it ends or the player has seen enough.</summary>
public sealed partial class CutsceneManager
{
    // Milliseconds: before the skip button shows, and for which a colour of the timeline stays after its end or after a skip
    private const int SkipButtonAfter = 2000, FadeAfterEnd = 7000, FadeAfterSkip = 5000;

    /// <summary>The end of the first cut-scene of all is counted by advertisers.</summary>
    private const int FirstCutscene = 1011;

    private CutsceneSkipButton? m_scriptSkipButton;

    /// <summary>What the player sees and clicks.</summary>
    private Node? m_movieSkipButton;

    /// <summary>When the button may show; 0 for never.</summary>
    private long m_beginSkipButtonTime;

    public bool IsEnableSkipButton() => m_movieSkipButton.Live() && m_movieSkipButton.Active;

    /// <summary>The player has read the message.</summary>
    public void EndMessage()
    {
        // A message may outlast the timeline, which must not begin again then.
        if (CSEventMessageFlag.End(m_messageEventId) && m_sequencer.Live() && m_sequencer.Time < m_sequencer.Duration)
        {
            m_sequencer.Play();
        }
        m_messageEventId = NoMessage;
    }

    public void OnClickSkipButton(CutsceneSkipButton? button)
    {
        if (m_mode < Step.PLAY_INIT)
        {
            return;
        }
        Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Select);
        Npcs.closeWindow(cancel: false);
        bool staysDark = CheckWarpCmd();
        LogAction(UserActionLog.ActionType.CUTSCENE_SKIP);
        Stop();
        if (staysDark)
        {
            StartFade(Tones.Curtain);
            m_effectFadeDrawExtendTime = Now + FadeAfterSkip;
        }
    }

    /// <summary>The timeline would end covered by a colour: the event goes on in another place, and nobody shall see the way there.</summary>
    public bool CheckWarpCmd()
    {
        if (!m_sequencer.Live() || !m_sequencer.Playing)
        {
            return false;
        }
        List<CSEventFade> fades = [];
        m_sequencer.Node.CollectBelow(fades, inactiveToo: true);
        return fades.MaxBy(static fade => fade.FireTime) is { FireTime: > 0, m_mode: CSEventSwitch.ON };
    }

    /// <summary>Ends the cut-scene at once.</summary>
    public void Stop()
    {
        if (m_mode == Step.LOAD_DOWNLOAD)
        {
            m_mode = Step.IDLE;
            Resources.cancelDLFromObserver(this, ResourceManager.AllRequests);
        }
        if (m_sequencer.Live())
        {
            m_sequencer.Stop();
        }
        LogAction(UserActionLog.ActionType.CUTSCENE_END);
        if (m_play_id == FirstCutscene)
        {
            GameDataSet.sendAdjustEvent(GameDataSet.ADJUST_EVENT_CUTSCENE_FINISH);
        }
        Destroy(destroyEffectFade: true);
        _announced.End();
        m_beginSkipButtonTime = 0;
    }

    /// <summary>Takes down all that the cut-scene has built and gives the world back.</summary>
    /// <param name="destroyEffectFade">False keeps the covers' pictures for the next one.</param>
    public void Destroy(bool destroyEffectFade)
    {
        TakeDown(destroyEffectFade);
        CloseProgressBar();
    }

    /// <summary>Nodes go after their last frame, in which the world is already back.</summary>
    private static void Remove(Node? node)
    {
        ZQUITools.SetObjActive(node, false);
        Scene.Destroy(node);
    }

    private void TakeDown(bool destroyEffectFade)
    {
        DrawObjectManager.NoLimitProcessFlag = false;
        RestoreResourceSettings();
        DismissActors();
        TakeDownStage();
        m_mode = Step.IDLE;
        if (m_effectFadeDrawExtendTime == 0)
        {
            Uncover(m_effectFadeInOut, destroyEffectFade);
        }
        m_effectScreenMaskDrawOffCount = 0;
        Uncover(m_effectScreenMask, destroyEffectFade);
        Uncover(m_effectEndScreenMask, destroyEffectFade);
        foreach (Component? view in (Component?[])[m_effectLtterBox, m_scriptSkipButton, m_effectFadeScreen, m_effectFadeScreen2])
        {
            Remove(view?.Node);
        }
        Remove(m_movieSkipButton);
        (m_effectLtterBox, m_scriptSkipButton, m_effectFadeScreen, m_effectFadeScreen2, m_movieSkipButton) = (null, null, null, null, null);
        m_messageEventId = NoMessage;
        CSEventMessageFlag.Clear();
        UnhookClips();
        RestoreMainGameSetting();
    }

    private void ProceedPlay()
    {
        if (!m_sceneroot.Live())
        {
            Destroy(destroyEffectFade: true);
            return;
        }
        switch (m_mode)
        {
            case Step.PLAY_INIT:
                m_sequencer?.Play();
                if (m_scriptSkipButton.Live())
                {
                    HideSkipButtons();
                    m_beginSkipButtonTime = Now + SkipButtonAfter;
                }
                m_effectScreenMaskDrawOffCount = MaskedFrames;
                m_mode = Step.PLAY_PLAY;
                break;
            case Step.PLAY_PLAY:
                ProceedTimeline();
                break;
            case Step.PLAY_END:
                LogAction(UserActionLog.ActionType.CUTSCENE_END);
                Destroy(destroyEffectFade: true);
                break;
        }
    }

    private void ProceedTimeline()
    {
        if (isScreenMask() && --m_effectScreenMaskDrawOffCount <= 0)
        {
            ScreenMaskOff();
        }
        if (!m_sequencer.Live() || !m_sequencer.Playing && !IsSpeakEvent())
        {
            m_mode = Step.PLAY_END;
            if (m_effectFadeInOut.IsOn())
            {
                m_effectFadeDrawExtendTime = Now + FadeAfterEnd;
            }
            HideSkipButtons();
            m_beginSkipButtonTime = 0;
        }
        else if (m_beginSkipButtonTime != 0 && Now > m_beginSkipButtonTime && m_scriptSkipButton.Live())
        {
            m_beginSkipButtonTime = 0;
            ZQUITools.SetObjActive(m_movieSkipButton, true);
        }
    }

    private void HideSkipButtons()
    {
        ZQUITools.SetObjActive(m_scriptSkipButton, false);
        ZQUITools.SetObjActive(m_movieSkipButton, false);
    }
}
