namespace yxMobile;

/// <summary>Picking by a touch on a character or on a gauge. The first touch on a character points at it, the second confirms.</summary>
public sealed partial class CSubTargetSelectWindow
{
    /// <summary>The party member whose gauge was touched; 0 for none.</summary>
    public int m_partyTargetId;

    /// <summary>Whose target gauge was touched; the group is 0 for none.</summary>
    private int m_targetWindowGroupId, m_targetWindowCharacterId;

    /// <summary>Seconds.</summary>
    private float m_touchInvalidTime;

    /// <summary>A touch is being followed, and its place waits to be looked at.</summary>
    private bool m_touchIn, m_prevTouched;
    private Vector2 m_prevTouchPos;

    public void setTargetGaugeTouch(int groupId, int characterId)
    {
        if (isMatch(groupId, characterId))
        {
            (m_targetWindowGroupId, m_targetWindowCharacterId) = (groupId, characterId);
        }
    }

    /// <summary>The gauge of a party's member was touched.</summary>
    public void setPartyGuageTouch(int characterId) => m_partyTargetId = characterId;

    private bool TakeGaugeTouch()
    {
        (int group, int id) = m_targetWindowGroupId != 0 ? (m_targetWindowGroupId, m_targetWindowCharacterId) : (Players, m_partyTargetId);
        m_targetWindowGroupId = m_targetWindowCharacterId = m_partyTargetId = 0;
        if (id != 0)
        {
            PointAt(group, id);
        }
        return id != 0;
    }

    /// <returns>True when a tap confirms the sub-target.</returns>
    private bool touchTargetSelect()
    {
        if (Game.isPushingMainUI() || Game.touchCheckMainUI())
        {
            return false;
        }
        if (m_touchInvalidTime > 0)
        {
            m_touchInvalidTime = Math.Max(m_touchInvalidTime - FrameTime.Delta, 0);
            return false;
        }
        bool confirms = m_prevTouched && ResolveTap();
        m_prevTouched = false;
        if (InputPoller.CountPoint == 0)
        {
            ForgetTap();
        }
        else if (!m_touchIn)
        {
            (m_touchIn, m_prevTouched) = (true, InputPoller.CountPoint == 1); // the mouse that turns the camera picks nobody, also when it is let go
            m_prevTouchPos = InputPoller.GetPoint(0).position;
        }
        return confirms;
    }

    private void ForgetTap() => m_touchIn = m_prevTouched = false;

    private bool ResolveTap()
    {
        DrawObjectManagerObject? other = Targets.touchCharacter(m_prevTouchPos, out bool isMe, m_groupViewId, m_checkAlive);
        if (isMe)
        {
            return m_checkAlive != 0 && isGroupMine() && Take(Players, Game.m_myCharacterId);
        }
        if (other is null || !isMatch(other.m_characterGroupId, other.m_characterId))
        {
            return false;
        }
        if (IsWithinLimit(other))
        {
            return Take(other.m_characterGroupId, other.m_characterId);
        }
        Attacks.setDispText(Texts.TARGET_TOO_FAR.Replace("<NAME>", ChatText.Name(other.m_name)), r: 255, g: 255, b: 0, time: 2000, bFlag: false);
        return false;
    }

    /// <returns>True when it was the sub-target already.</returns>
    private bool Take(int groupId, int characterId)
    {
        if ((Game.m_subTargetGroup, Game.m_subTargetId) == (groupId, characterId))
        {
            return true;
        }
        PointAt(groupId, characterId);
        return false;
    }
}
