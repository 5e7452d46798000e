/*
 * Gives the timeline's events their effect. HookClips puts this object's methods into the static
 * hooks of the event types, and the events call them as the timeline reaches them. The methods
 * then cover the screen, move the bars, open messages, pause the sequencer, move actors or play
 * sounds. The hooks are shared by the whole program and keep this object reachable until
 * UnhookClips empties them.
 */
namespace cutscene;

/// <summary>What the events of the timeline do.</summary>
public sealed partial class CutsceneManager
{
    private CutsceneLetterBoxControl? m_effectLtterBox;

    /// <summary>Two, so that the colour also lies over what one of them cannot reach.</summary>
    private CutsceneFadeScreenControl? m_effectFadeScreen, m_effectFadeScreen2;

    private void HookClips()
    {
        CSEventFade.setDelegate(Fade);
        // The first hook serves progress and end, the second stop and undo; opacity 0 switches the
        // covers off.
        CSEventFadeScreen.setDelegate((clip, alpha) => FadeScreen(clip.fadeColour, alpha), clip => FadeScreen(clip.fadeColour, 0));
        CSEventLetterBox.setDelegate(MoveLetterBox);
        CSEventMessage.setDelegate(ShowMessage);
        CSEventWaitMessage.setDelegate(WaitForMessage);
        CSEventPCMotion.setDelegate(MoveActor);
        CSEventPlaySE.setDelegate(PlaySound);
        CSEventEndScreenMask.setDelegate(_ => MaskEnd());
    }

    private static void UnhookClips()
    {
        CSEventFade.setDelegate();
        CSEventFadeScreen.setDelegate();
        CSEventLetterBox.setDelegate();
        CSEventMessage.setDelegate();
        CSEventWaitMessage.setDelegate();
        CSEventPCMotion.setDelegate();
        CSEventPlaySE.setDelegate();
        CSEventEndScreenMask.setDelegate();
        // HookClips does not set this one, but it goes with the others.
        CSCameraAssistant.OnStartDelegate = null;
    }

    private void Fade(CSEventFade clip)
    {
        if (clip.m_mode == CSEventSwitch.ON)
        {
            StartFade(clip.m_color);
        }
        else
        {
            // The colour is not taken away here: draw does that as soon as Now is greater than
            // this time. With OFF at 5000 it still stands at 5000 and goes at 5001 or later.
            m_effectFadeDrawExtendTime = Now;
        }
    }

    private void StartFade(Colour colour)
    {
        Cover(m_effectFadeInOut, colour, DEPTH_MESSAGE_BACKGROUND);
        m_effectFadeDrawExtendTime = 0; // the end of an earlier one is not the end of this one
    }

    private void FadeScreen(Colour colour, float alpha)
    {
        foreach (CutsceneFadeScreenControl? cover in (ReadOnlySpan<CutsceneFadeScreenControl?>)[m_effectFadeScreen, m_effectFadeScreen2])
        {
            if (cover.Live())
            {
                cover.SetColor(colour.WithAlpha(alpha));
                cover.SetActive(alpha > 0);
            }
        }
    }

    private void MoveLetterBox(CSEventLetterBox clip)
    {
        if (!m_effectLtterBox.Live())
        {
            return;
        }
        if (clip.m_mode == CSEventSwitch.ON)
        {
            m_effectLtterBox.Open();
        }
        else
        {
            m_effectLtterBox.Close();
        }
    }

    private void ShowMessage(CSEventMessage clip)
    {
        // Makes earlier messages count as passed: once 5 has begun, a wait for 4 no longer holds
        // the timeline.
        CSEventMessageFlag.Begin(clip.messageEventId);
        Npcs.OpenTalkCutscene(m_message?.GetMessage(clip.messageId) ?? "");
        m_messageEventId = clip.messageEventId;
    }

    private void WaitForMessage(CSEventWaitMessage clip)
    {
        // With message 3 begun and only 2 read, a wait for 3 pauses. A message that has not begun
        // is Unread as well, so its event must come before the wait.
        if (CSEventMessageFlag.Check(clip.messageEventId) == CSEventMessageFlag.Unread)
        {
            m_sequencer?.Pause();
        }
    }

    private void MoveActor(CSEventPCMotion clip)
    {
        // Events point at the place, not at the body, so the actor is found by its node. Affected
        // is alive here, since CSEvent calls the hook only then.
        if (m_objectList.Find(actor => actor.m_modelinfo.Node == clip.Affected) is not { m_chara: var model })
        {
            return;
        }
        if (clip.additionalMotion is not { } motion)
        {
            // Action 0 repeats; the others play once.
            model.changeCutsceneMotion(clip.motionNo, repeat: clip.motionNo == 0, force: true);
        }
        else if (clip.Affected!.GetBelow<ClipPlayer>(inactiveToo: true) is { } body)
        {
            // Clips are known by name: a second clip with the same name is not added, and the
            // first one plays.
            if (!body.Has(motion.Name))
            {
                body.Add(motion, motion.Name);
            }
            body.Default = null;
            body.CrossFade(motion.Name);
            model.changeCutsceneMotion(motion.Name);
        }
    }

    private static void PlaySound(CSEventPlaySE clip)
    {
        Log.Debug($"delegateCSEventPlaySEFireEvent: {clip.seId}");
        if (clip.seId is not (PlaySE_ID.None or PlaySE_ID.Default))
        {
            Sounds.PlaySE(clip.seId);
        }
        if (clip.directSeId > 0)
        {
            Sounds.Play3DSEForSkill(clip.directSeId, null);
        }
    }

    private void MaskEnd()
    {
        // A mask of its own, because the end of a timeline fade makes draw remove
        // m_effectFadeInOut only.
        Cover(m_effectEndScreenMask, Tones.Curtain, DEPTH_MESSAGE_BACKGROUND);
        HideSkipButtons();
    }
}
