namespace yxMobile;

/// <summary>Whether the player's character fights, strikes first, or runs at a target.</summary>
public sealed partial class GameDataSet
{
    private bool m_battleMode;
    public bool m_battleTargetLockMode { get; private set; } = true;

    /// <summary>The player struck first, without choosing an action, and whether the server allows that.</summary>
    private bool m_firstAutoAttacked, m_enableFirstAutoAttack;

    /// <summary>Whom the player struck first, and the server's time stamp of that object.</summary>
    private int m_firstAutoAttackCharacterGroupId, m_firstAutoAttackCharacterId;
    private uint m_firstAutoAttakTime;

    /// <summary>The move mode to return to after a run at a target, and that target; -1 for none.</summary>
    private int m_assaultPrevMoveMode = -1;
    public int m_assaultTargetGroupId { get; private set; } = -1;
    public int m_assaultTargetId { get; private set; } = -1;

    /// <summary>The player runs at the present target.</summary>
    public void setAssaultTarget() => (m_assaultTargetGroupId, m_assaultTargetId) = (m_nowTargetGroup, m_nowTargetId);

    /// <summary>After the run that begins now the character walks as before it.</summary>
    public void KeepMoveMode() => m_assaultPrevMoveMode = m_moveMode is MOVEMODE_ASSAULT or MOVEMODE_APPROACH ? m_assaultPrevMoveMode : m_moveMode;

    public bool isBattleMode() => m_battleMode;

    public void setBattleMode(bool battle)
    {
        (m_battleMode, m_firstAutoAttacked) = (battle, false);
        if (battle)
        {
            setSitting(false);
        }
        else
        {
            Controls.SetActiveEscapeButton(false);
        }
    }

    /// <param name="isFirstAutoAttack">The target is near enough for a blow at once.</param>
    public void startAutoAttack(bool isFirstAutoAttack)
    {
        if (m_moveMode is (MOVEMODE_NORMAL or MOVEMODE_APPROACH) && m_battleTargetLockMode && Objects.isUserSelect())
        {
            // Not the player's attack has begun the fight, but a skill or a blow, perhaps while he walked up.
            Walker.m_controlData.onTouchMap();
            KeepMoveMode();
            m_moveMode = MOVEMODE_TARGETLOCK;
        }
        Attacks.startAutoAttack(isFirstAutoAttack);
    }

    public void stopAutoAttack() => Attacks.stopAutoAttack();

    public bool isEnableFirstAutoAttack() => m_enableFirstAutoAttack;

    public void setEnableFirstAutoAttak(bool enable) => m_enableFirstAutoAttack = enable;

    public bool isFirstAutoAttacked() => m_firstAutoAttacked;

    public void setFirstAutoAttacked() => m_firstAutoAttacked = true;

    public void clearFirstAutoAttacked() => m_firstAutoAttacked = false;

    public uint getFirstAutoAttackTime() => m_firstAutoAttakTime;

    public void setFirstAutoAttackTime(uint t, int characterGroupId, int characterId) =>
        (m_firstAutoAttakTime, m_firstAutoAttackCharacterGroupId, m_firstAutoAttackCharacterId) = (t, characterGroupId, characterId);

    /// <summary>This object has not been struck first at this time.</summary>
    public bool checkFirstAutoAttackTime(uint t, int characterGroupId, int characterId) =>
        (m_firstAutoAttakTime, m_firstAutoAttackCharacterGroupId, m_firstAutoAttackCharacterId) != (t, characterGroupId, characterId);

    public void stopAssultMode(bool stopBattle) => stopAssultMode(m_autoRunMode, stopBattle);

    /// <summary>Ends the assault, the run at a target.</summary>
    public void stopAssultMode(int autoRunMode, bool stopBattle)
    {
        if (IsRunAtTarget(autoRunMode))
        {
            if (m_battleMode && stopBattle)
            {
                stopAutoAttack();
            }
            if (m_battleMode && m_battleTargetLockMode)
            {
                m_moveMode = MOVEMODE_TARGETLOCK;
            }
            else
            {
                RestoreMoveMode();
            }
            Attacks.stopAutoRun();
        }
        m_assaultTargetGroupId = m_assaultTargetId = -1;
    }

    public void stopMoveBattleMode()
    {
        if (m_assaultPrevMoveMode >= 0)
        {
            RestoreMoveMode();
        }
    }

    /// <summary>The server has moved the character, which ends an assault too.</summary>
    public void resetAssultMode()
    {
        (m_moveMode, m_autoRunMode) = (MOVEMODE_NORMAL, AUTORUNMODE_NONE);
        m_assaultPrevMoveMode = m_assaultTargetGroupId = m_assaultTargetId = -1;
    }

    public bool isPlayBattleBGM() => m_playBattleBGM;

    public void setPlayBattleBGM(bool play) => m_playBattleBGM = play;

    public static bool IsRunAtTarget(int mode) => mode is AUTORUNMODE_ASSAULT or AUTORUNMODE_APPROACH or AUTORUNMODE_ASSAULT2;

    private void RestoreMoveMode()
    {
        m_moveMode = m_assaultPrevMoveMode < 0 || IsRunAtTarget(m_assaultPrevMoveMode) ? MOVEMODE_NORMAL : m_assaultPrevMoveMode;
        m_assaultPrevMoveMode = -1;
    }
}
