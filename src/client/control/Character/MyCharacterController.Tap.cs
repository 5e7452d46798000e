/*
 * Decides what a tap means: selecting or using a character, playing a video board, or walking to a
 * spot. setOnTouchPos stores the tap with its circumstances, and onTouch without arguments later
 * hands it to ResolveTap, which tries name plates, then the exact point, then points around it.
 * All of these end in touchCharacter, which changes the selection, so a successful test is already
 * the action. Presses on the interface reach this class through the fall-through catcher and hold
 * taps back by way of counters and flags.
 */
namespace gameMainParts;

/// <summary>What a tap on the world does, and presses on the interface that must not count as one.</summary>
public sealed partial class MyCharacterController
{
    private static Vector2[] m_touchPosOffsetList = SceneTags.ProbeOffsets();

    private ToolkitFallThough? m_toolkitFallThrough;

    private bool m_setTouchPos;
    private Vector2 m_onTouchPos;
    private bool m_onTouchMoveFlag, m_onTouchNotChangeTarget, m_onTouchByMouse;

    /// <summary>Seconds for which new taps are ignored.</summary>
    private float m_touchMoveInvalidTime;

    /// <summary>Frames for which a press on the interface still holds the character.</summary>
    private int m_touched;

    /// <summary>Frames for which a click on the interface still keeps taps from the world.</summary>
    private int m_clickedUICount;

    public bool clickUICheck => m_clickedUICount != 0;

    public static void setTouchPosOffset(int ofs) => m_touchPosOffsetList = SceneTags.ProbeOffsets(ofs);

    public bool touchCheck() => m_touched > 0;

    public void incClickedUICount() => m_clickedUICount = InputController.TouchFrames;

    public void clearTouchEvent() => m_controlData.OnTouch = null;

    public void setTouchMoveInvalidTime(float invalidTime) => m_touchMoveInvalidTime = invalidTime;

    /// <summary>Stores a tap that has ended in this frame; <see cref="onTouch()"/> resolves it.</summary>
    public void setOnTouchPos(Vector2 pos, bool moveFlag, bool isNotChangeTarget)
    {
        if (m_touchMoveInvalidTime > 0)
        {
            return;
        }
        m_setTouchPos = true;
        m_onTouchPos = pos;
        m_onTouchMoveFlag = moveFlag;
        m_onTouchNotChangeTarget = isNotChangeTarget;
        // Noted now, because the touch may be gone from the input by the time the tap is resolved.
        // With no touch present, the tap counts as the mouse's.
        m_onTouchByMouse = RawInput.Touches.IsEmpty;
    }

    public void clearOnTouchPos()
    {
        m_setTouchPos = false;
        // Dropping the tap also ends the time in which new taps are ignored.
        m_touchMoveInvalidTime = 0;
    }

    public void onTouch()
    {
        if (Game.m_MainUI.touchCheck() || touchCheck() || clickUICheck || IsTextInputOpen)
        {
            return;
        }
        // In battle only the easy pad resolves taps; with other pads the stored tap is thrown away
        // below. Where taps do count, the old target is dropped even if no tap is stored.
        if (!Game.isBattleMode() || PlayerControlData.IsEasyPadMode)
        {
            m_controlData.m_TargetObj = null;
            if (m_setTouchPos)
            {
                ResolveTap();
            }
        }
        clearOnTouchPos();
    }

    /// <summary>Finds the first thing along a ray that takes the tap; a character is selected or acted on at once.</summary>
    /// <param name="raycastHitList">Nearest first.</param>
    public HitType onTouch(Hit[] raycastHitList, out Node? hitGameObj, bool moveFlag, bool isNotChangeTarget)
    {
        // The order matters, because the first hit that takes the tap ends the search. Scenery
        // always takes it, so nothing behind a wall can be touched, whereas a character that
        // refuses lets the ray go on to what is behind it.
        foreach (Hit hit in raycastHitList)
        {
            hitGameObj = SceneTags.GroupOf(hit.Collider);
            int groupId, characterId;
            switch (hitGameObj.Tag)
            {
                case SceneTags.Map:
                    // The group's node carries the map tag, but the video board's tag and player
                    // are looked for on the node of the collider that was hit.
                    hitGameObj = hit.Collider.Node;
                    return hitGameObj.Tag == SceneTags.VideoBoard && hitGameObj.Get<SignagePlayerController>() is not null
                        ? HitType.SignageVideo
                        : HitType.Map;
                case SceneTags.Player:
                    // A tap on the own character counts as a tap on the ground.
                    return HitType.Map;
                case SceneTags.TargetCircle:
                    // A circle stands for the character whose info is found below it. If that
                    // character has no object, the node becomes null and the next hit is tried.
                    SceneTags.FindCharacter(hitGameObj.GetBelow<ORVCharacterInfo>()?.Node, out groupId, out characterId);
                    hitGameObj = Objects.getObject(groupId, characterId)?.getTransform();
                    break;
                default:
                    SceneTags.FindCharacter(hitGameObj, out groupId, out characterId);
                    break;
            }
            if (hitGameObj is not null && touchCharacter(hitGameObj, groupId, characterId, moveFlag, isNotChangeTarget))
            {
                return HitType.Character;
            }
        }
        hitGameObj = null;
        return HitType.None;
    }

    /// <summary>The first tap selects a character, the second acts on it.</summary>
    /// <returns>False when the character cannot be touched.</returns>
    public bool touchCharacter(Node select_obj, int characterGroupId, int characterId, bool moveFlag, bool isNotChangeTarget)
    {
        // Health below 1 rules a character out only if it has a maximum: 0 of 100 is refused
        // unless the dead may be talked to, while 0 of 0 can be touched.
        if (isNotChangeTarget || Objects.getChara(characterGroupId, characterId) is not { } touched || touched.isStateFlag_NoTarget()
            || touched.isStateFlag_NoTouch()
            || (touched.getNowHP() < 1 && touched.getMaxHP() > 0 && !touched.isStateFlag_DeadTalk()))
        {
            return false;
        }
        // Must be read before setSelect, which would make every tap look like the second. A
        // selection that the user did not make does not count as the first tap.
        bool again = Objects.getSelect() == touched && Objects.isUserSelect();
        Objects.setSelect(characterGroupId, characterId, userSelect: true);
        if (again && (characterGroupId != GameDataSet.OBJECT_GROUP_PC || Options.isEnableTouchPlayerPopupMenu()))
        {
            m_controlData.onTouchCharacter(select_obj, moveFlag);
        }
        // The tap is used up even when the popup option keeps a second tap on a player from doing
        // anything.
        return true;
    }

    /// <summary>The beam cursor points at a video board.</summary>
    public bool isEnableBeam3DTouch() => BeamCursorControl.Instance?.m_hitType == HitType.SignageVideo;

    public void beam3DTouch()
    {
        // A matching hit type proves that the instance exists, but the board may have been removed
        // since it was hit, so it is tested separately.
        if (isEnableBeam3DTouch() && BeamCursorControl.Instance!.m_hitObj is { } board && board.Live())
        {
            board.Get<SignagePlayerController>()?.Fullscreen("beam3DTouch", true);
        }
    }

    public void beam3DTouchEnable()
    {
        if (isEnableBeam3DTouch())
        {
            BeamCursorControl.Instance!.SetAutoCursor(true);
        }
    }

    private void ResolveTap()
    {
        if (!Game.isBattleMode() && TapName())
        {
            return;
        }
        // In battle the characters' layers are left out, and taps go to the scenery layers.
        uint mask = CastMasks.Scenery | (Game.isBattleMode() ? 0 : CastMasks.Characters);
        HitType first = TapAt(m_onTouchPos, mask, out Node? touched);
        // A finger that misses gets more tries around the point, ending with the first that
        // touches a character. An offset of (10, 0) at a screen rate of 2 tests 20 to the right.
        // These tries discard their node, so the switch below still judges the exact point.
        if (first == HitType.Character || !m_onTouchByMouse // which points exactly
            && Array.Exists(m_touchPosOffsetList,
                offset => TapAt(m_onTouchPos + offset * LayoutObject.ScreenDpiRate, mask, out _) == HitType.Character))
        {
            return;
        }
        // Without a minimap control the comparison is true as well, so only an explicit true from
        // it blocks walking.
        bool leads = m_onTouchMoveFlag && Stage.m_minimapNewControl?.IsCloseLargeMap != true;
        switch (first)
        {
            // Scenery that does not lead anywhere matches no case and is ignored. Empty space
            // leads only for the mouse; for a finger, or when walking is off, it reaches the later
            // None case.
            case HitType.Map when leads:
            case HitType.None when leads && m_onTouchByMouse:
                TapGround();
                break;
            case HitType.SignageVideo:
                touched!.Get<SignagePlayerController>()!.OnTouch();
                break;
            case HitType.None:
                m_controlData.onTouchNoCollider();
                break;
        }
    }

    /// <summary>A name stands for its character, also where somebody else stands behind it.</summary>
    private bool TapName()
    {
        if (Attacks.NameAt(m_onTouchPos) is not { } name
            || Objects.getChara(name.CharacterGroupId, name.CharacterId)?.getTransform() is not { } model)
        {
            return false;
        }
        Ray ray = MainCameraUtil.ScreenToPointRayFromMainCamera(m_onTouchPos.X, m_onTouchPos.Y);
        // With the character 60 away and another body 40 away on the same ray, the name is
        // covered. The tap is then resolved like any other, so the nearer body can take it.
        bool isCovered = Casts.Ray(ray, out Hit body, mask: CastMasks.Characters) && body.Distance < Vector3.Distance(ray.Origin, model.Position);
        return !isCovered && touchCharacter(model, name.CharacterGroupId, name.CharacterId, m_onTouchMoveFlag, m_onTouchNotChangeTarget);
    }

    private HitType TapAt(Vector2 place, uint mask, out Node? touched) =>
        onTouch(SceneTags.HitsAt(place, mask), out touched, m_onTouchMoveFlag, m_onTouchNotChangeTarget);

    /// <summary>
    /// A mouse or the easy pad sends the character there. A finger on the floating pad only stops it: fingers brush the screen too
    /// easily.
    /// </summary>
    private void TapGround()
    {
        // With more than one entry in the control list, even a mouse tap is passed on without a
        // ray.
        if ((PlayerControlData.IsEasyPadMode || m_onTouchByMouse) && GameDataSet.m_touchMyCharacterControl.Length <= 1)
        {
            m_controlData.onTouchMap(MainCameraUtil.ScreenToPointRayFromMainCamera(m_onTouchPos.X, m_onTouchPos.Y));
        }
        else
        {
            m_controlData.onTouchMap();
        }
    }

    private bool IsWidgetPressed() =>
        m_toolkitFallThrough.Live() && m_toolkitFallThrough.PressedCount < EventCamera.ActiveSources && !Game.m_MainUI.IsCameraDrag
            && !Game.m_MainUI.IsZoomDrag;

    /// <param name="catcher">Null stops listening.</param>
    private void ListenToPresses(ToolkitFallThough? catcher)
    {
        // The old catcher is let go first, so that passing the same one again does not make each
        // press count twice.
        m_toolkitFallThrough?.m_onFallThroughPress -= OnToolkitFallThroughPress;
        m_toolkitFallThrough?.m_onFallThroughGlobalPress -= OnToolkitFallThroughGlobalPress;
        m_toolkitFallThrough = catcher;
        catcher?.m_onFallThroughPress += OnToolkitFallThroughPress;
        catcher?.m_onFallThroughGlobalPress += OnToolkitFallThroughGlobalPress;
    }

    private void OnToolkitFallThroughPress(bool press, int touchID) => Controls.OnToolkitFallThoughPress(press, touchID);

    private void OnToolkitFallThroughGlobalPress(Node? go, bool pressed, bool isFallThrough)
    {
        // Only a release that the interface kept for itself counts as a click; it starts the
        // frames in which clickUICheck holds taps back.
        if (!pressed && !isFallThrough)
        {
            incClickedUICount();
        }
    }
}
