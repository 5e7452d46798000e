namespace orv3DEngine;

/// <summary>What the character is doing, and how one action replaces another.</summary>
public sealed partial class ORVPlayerCharacter
{
    /// <summary>The action while a cut-scene moves the body itself.</summary>
    private const int CutsceneAction = -1;
    private const float SecondsPerAnimationFrame = 0.06666667f;
    private const float UnitsPerAnimationFrame = 65536;
    private const float SlashSeconds = 2;

    public float m_motionSpeed = 1;
    public int m_currentAnimNo;

    /// <summary>The animation repeats until another one begins.</summary>
    public bool m_currentAnimRepaet = true;

    /// <summary>In the units of <see cref="calcAnimTime"/>.</summary>
    public int m_currentAnimTime;
    public int m_currentActionNo;
    public bool m_currentActionRepaet = true;

    /// <summary>0 for none.</summary>
    public int m_lastCastActionNo;

    /// <summary>When it came to lie dead, in milliseconds; 0 while it does not.</summary>
    public long m_deadTimer;
    public bool m_isMyPause;
    public bool m_isEmotePause;
    private bool m_isPause;

    /// <param name="force">Starts the current action again.</param>
    public void changeAction(int actionNo, bool repeat, bool force)
    {
        if ((isDamageMotionNum(actionNo) && isAttackMotion(m_currentActionNo)) || (isJumpCategoryActionNo(actionNo) && !MayJump())
            || !StartAction(actionNo, repeat, force))
        {
            return;
        }
        if (actionNo is MOTION_CAST or MOTION_SKILL01 or MOTION_SKILL03 or MOTION_CAST02)
        {
            m_lastCastActionNo = actionNo;
        }
        for (int slot = 0; slot < ATTACH_ID_MAX && isHumanModel(); slot++)
        {
            if (ModelIn(slot) is Model item)
            {
                item.setRepeat(m_currentActionRepaet);
                item.setAnimate(actionNo, isFireMotionId(actionNo), force);
                item.setTime(0);
            }
        }
        if (Game.m_myCharacter == this && getEngineObject() is { } node)
        {
            ShowSlash(m_motionAndEffectList.GetValueOrDefault(actionNo), node);
            ShowSlash(m_motionAndParticleEffectList.GetValueOrDefault(actionNo), node);
        }
    }

    /// <summary>Plays a motion and leaves the current action as it is.</summary>
    public bool changeAnime(int animeNo, bool repeat, bool isCastFire, bool force)
    {
        if (m_character is not { } body)
        {
            return false;
        }
        m_currentAnimNo = animeNo;
        m_currentAnimRepaet = repeat;
        return Play(body, animeNo, repeat, isCastFire, force);
    }

    /// <summary>Starts an action without the rules of the fight.</summary>
    public void changeCutsceneMotion(int actionNo, bool repeat, bool force) => StartAction(actionNo, repeat, force);

    /// <summary>Leaves the body to a cut-scene that plays a clip on it.</summary>
    public void changeCutsceneMotion(string AnimationClipName)
    {
        if (m_character is not { } body)
        {
            return;
        }
        Play(body, MOTION_IDLE, repeat: false, fire: false, force: false);
        body.m_AdditionalMotionPlaying = true;
        m_currentAnimNo = MOTION_IDLE;
        m_currentActionNo = CutsceneAction;
    }

    public int getAction() => m_character is null ? MOTION_IDLE : m_currentActionNo;

    /// <summary>An action for which the body has no motion has ended at once.</summary>
    public bool isActionEnd() => m_character is { } body && ((m_currentActionNo != MOTION_IDLE && !HasMotion(body)) || body.isAnimEnd());

    public int getLastCastAction() => m_character is null || m_lastCastActionNo == 0 ? MOTION_CAST : m_lastCastActionNo;

    public void setLastCastAction(int actionNo) => m_lastCastActionNo = actionNo;

    public void setMotionSpeed(float motionSpeed) => m_motionSpeed = motionSpeed;

    public float getMotionSpeed() => m_motionSpeed;

    /// <returns>65536 for each fifteenth of a second, times the motion speed.</returns>
    public int calcAnimTime(float time) => (int)(time / SecondsPerAnimationFrame * m_motionSpeed * UnitsPerAnimationFrame);

    /// <param name="time">Seconds.</param>
    public void setAnimationTime(float time)
    {
        if (m_character is { } body)
        {
            m_currentAnimTime = calcAnimTime(time);
            body.setTime(m_currentAnimTime);
        }
    }

    /// <returns>Seconds.</returns>
    public float getAnimatedTime() => m_character?.getAnimatedTime() ?? 0;

    /// <param name="counter">Jumps are counted, and odd and even ones look different.</param>
    public bool startJumpAction(int counter)
    {
        int action = int.IsOddInteger(counter) ? MOTION_JUMP_START : MOTION_JUMP2_START;
        changeAction(action, repeat: false, force: true);
        return getAction() == action;
    }

    /// <returns>Whether the action had to change.</returns>
    public bool checkAndSetJumpingMotion(int counter)
    {
        int action = counter == 0 || int.IsOddInteger(counter) ? MOTION_JUMPING : MOTION_JUMPING2;
        if (getAction() == action)
        {
            return false;
        }
        Repeat(action);
        return true;
    }

    public void endJumpAction()
    {
        if (isJumpingActionNo(getAction()))
        {
            Once(getAction() is MOTION_JUMP_START or MOTION_JUMPING ? MOTION_JUMP_END : MOTION_JUMP2_END);
        }
    }

    /// <param name="isEmote">Only the body stands still; what it wears moves on.</param>
    public void MyCharaMotionPause(bool isPause, bool isEmote, float motionSpeed)
    {
        m_isPause = m_isMyPause = isPause;
        m_isEmotePause = isPause && isEmote;
        findLinkModel()?.PauseAnimation(isPause, isEmote, true, motionSpeed);
    }

    public void MotionPause(bool isPause, float motionSpeed)
    {
        m_isPause = isPause;
        if (findLinkModel() is { } link)
        {
            link.PauseAnimation(isPause, m_isEmotePause, false, motionSpeed);
            link.m_cacheAnimEye?.PauseAnimation(isPause);
        }
    }

    public bool isMyMotionPause() => m_isMyPause;

    /// <summary>Whether it may be removed now: not while it falls, nor before it has lain dead for that long.</summary>
    public bool checkNoCharaDelete(int deadDeleteTimeSec) => getAction() switch
    {
        MOTION_DOWN => false,
        MOTION_DEAD when deadDeleteTimeSec >= 1 => m_deadTimer != 0 && JavaSystem.currentTimeMillisStatic() - m_deadTimer > deadDeleteTimeSec * 1000L,
        _ => true,
    };

    /// <param name="durationTime">Seconds.</param>
    /// <param name="speed">Seconds between two movements of the mouth.</param>
    public void startSpeak(float durationTime, float speed)
    {
        if (!m_isPause)
        {
            getEngineObject()?.GetBelow<CharacterAnimationMouth>()?.startSpeak(durationTime, speed);
        }
    }

    [Spare]
    public void forceIdlingEngineObjectAnimation() => m_character?.forceIdlingEngineObjectAnimation();

    /// <summary>A body that is asked for a motion that it lacks falls back to number 0.</summary>
    private static bool HasMotion(Model body) => body.getCurrentAnim() != MOTION_IDLE;

    private static bool Play(Model body, int motion, bool repeat, bool fire, bool force)
    {
        body.m_AdditionalMotionPlaying = false;
        body.setRepeat(repeat);
        return body.setAnimate(motion, fire, force);
    }

    private static void ShowSlash(string? path, Node body)
    {
        if (path is not null && ZQResources.Load<Node>(path, isUsedLocalizeAssets: true)?.Copy(body) is { } slash)
        {
            slash.SetLocalPose(Vector3.Zero, Quaternion.Identity, Vector3.One);
            Scene.Destroy(slash, SlashSeconds);
        }
    }

    private bool StartAction(int actionNo, bool repeat, bool force)
    {
        if (m_character is null || (actionNo == m_currentActionNo && !force))
        {
            return false;
        }
        m_currentActionNo = actionNo;
        m_currentActionRepaet = repeat || actionNo == MOTION_IDLE;
        changeAnime(actionNo, m_currentActionRepaet, isFireMotionId(actionNo), force);
        return true;
    }

    private bool MayJump() => !m_isMyChara || !(Game.isBattleMode() || Game.m_deadProc || Game.isMyDead());

    private void Once(int actionNo) => changeAction(actionNo, repeat: false, force: false);

    private void Repeat(int actionNo) => changeAction(actionNo, repeat: true, force: false);
}
