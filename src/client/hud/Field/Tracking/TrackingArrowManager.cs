namespace yxMobile;

/// <summary>Shows the way to the aim of the tracked quest: an arrow on the ground, and one above the aim when that is in sight.</summary>
public sealed class TrackingArrowManager
{
    private const int GUIDE_ARROW_SHOW_DISTANCE_WITH_APPROACH = 50, GUIDE_ARROW_SHOW_DISTANCE_WITH_AWAY = 75;

    /// <summary>Nearer than this, the arrow points at the aim itself instead of along the road.</summary>
    private const float NearAim = 200;

    private readonly TrackingArrow m_trackingArrow = new TrackingArrowProjector(), m_trackingArrowTarget = new();
    private readonly TrackingArrowController _plain;
    private readonly TrackingArrowControllerWithFPV _firstPerson;
    private readonly TrackingArrowControllerWithTarget _overTarget;
    private readonly Vector3D _goal = new();
    private bool m_tracking, m_previousGuideArrowShow;

    /// <summary>The monster that the player is so near to that the arrow hides; null outside such an area.</summary>
    private (int Group, int Id)? m_trackingQuestHideAreaIn;

    /// <summary>What the guide arrow aims at, zero while it is hidden, and the direction to that.</summary>
    private Vector3 m_targetPosition, m_targetDir = Vector3.UnitZ;

    public TrackingArrowManager() => (_plain, _firstPerson, _overTarget) = (new(m_trackingArrow), new(m_trackingArrow), new(m_trackingArrowTarget));

    private static Vector3 m_myPos => Game.m_myPos.m_value;

    public static DrawObjectManagerObject? getTargetObject() => Objects
        .getObject(Game.m_myStatus.GetTrackingTargetGroupId(), Game.m_myStatus.GetTrackingTargetCharacterId());

    public static bool isTargetArrowShow() => getTargetObject() is { } target && ViewVolume.Instance.isViewable(target.getDispBBox());

    public static Vector3 getCameraDirection() => Game.m_myCamera.m_cameraFocusPos.m_value - Game.m_myCamera.m_cameraPos.m_value;

    /// <summary>Swings a direction towards a new point, so that the arrow does not jump.</summary>
    /// <param name="speed">The seconds of this frame.</param>
    /// <returns>A point in the new direction, as far away as <paramref name="targetPos"/>.</returns>
    public static Vector3 interpolate(Vector3 targetPos, Vector3 oldDir, Vector3 pos, float speed)
    {
        const float NearEnough = 10, SlowestTurn = 60, FastestTurn = 900, Share = 8;
        Vector3 way = (targetPos - pos) with { Y = 0 }, heading = TrackingArrowControllerBase.Heading(way);
        float angle = float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(heading, oldDir), -1, 1)));
        if (heading == Vector3.Zero || angle <= NearEnough)
        {
            return targetPos;
        }
        float step = Math.Min(angle, Math.Clamp(angle / Share, SlowestTurn * speed, FastestTurn * speed));
        float side = Vector3.Dot(heading, Vector3.Cross(Vector3.UnitY, oldDir));
        return pos + Vector3.Transform(oldDir, Matrix4x4.CreateRotationY(float.DegreesToRadians(side < 0 ? -step : step))) * way.Length();
    }

    /// <summary>
    /// Where to pass through the cell in which the way turns. Its centre can lie behind somebody who walks close to the corner: then it is
    /// the edge by which the way leaves the cell.
    /// </summary>
    /// <param name="turn">The centre of the cell.</param>
    /// <param name="after">The next point on the way.</param>
    public static Vector3 roundTurn(Vector3 pos, Vector3 turn, Vector3 after)
    {
        const float ToEdge = GameDataSet.CellSize / 2f;
        Vector3 onward = TrackingArrowControllerBase.Heading(after - turn);
        return turn + onward * Math.Clamp(Vector3.Dot(pos - turn, onward) + ToEdge, 0, ToEdge);
    }

    public void init()
    {
        m_trackingArrow.init("tracking_arrow_prefab");
        m_trackingArrowTarget.init("target_arrow_prefab");
        (m_tracking, m_previousGuideArrowShow, m_trackingQuestHideAreaIn) = (false, false, null);
    }

    public void destroy()
    {
        m_trackingArrow.destroy();
        m_trackingArrowTarget.destroy();
    }

    public void setArrowHide()
    {
        _plain.setVisible(false);
        _firstPerson.setVisible(false);
        _overTarget.setVisible(false);
    }

    public void update()
    {
        setArrowHide();
        m_tracking = Game.m_myStatus.IsTrackingQuest() && Game.m_myStatus.IsTrackingPos() && !Game.isBattleMode()
            && !Npcs.isActiveEvent();
        if (!m_tracking || GuiManager.guiManagerInstance() is not { } gui)
        {
            ForgetDirection();
            return;
        }

        DrawObjectManagerObject? target = getTargetObject();
        bool monsterRule = target?.m_characterGroupId == GameDataSet.OBJECT_GROUP_MONSTER && gui.m_trackingQuestArrowHideDistance >= 1;
        int showDistance = monsterRule
            ? gui.m_trackingQuestArrowHideDistance + (m_trackingQuestHideAreaIn is null ? 0 : gui.m_trackingQuestArrowHideResetDistance)
            : m_previousGuideArrowShow ? GUIDE_ARROW_SHOW_DISTANCE_WITH_APPROACH
            : GUIDE_ARROW_SHOW_DISTANCE_WITH_AWAY;
        bool show = m_previousGuideArrowShow = isGuideArrowShow(showDistance, distanceOnly: monsterRule);
        if (target is not null)
        {
            FollowHideArea((target.m_characterGroupId, target.m_characterId), monsterRule, show, gui);
        }

        if (!show)
        {
            ForgetDirection();
        }
        else if (Game.m_viewMode == GameDataSet.VIEWMODE_FPV)
        {
            _firstPerson.setVisible(true);
            _firstPerson.update(m_myPos, getTargetPosition(), getCameraDirection());
        }
        else
        {
            _plain.setVisible(true);
            _plain.update(m_myPos, getTargetPosition(), getCameraDirection());
        }
        if (!monsterRule && isTargetArrowShow())
        {
            _overTarget.setVisible(true);
            _overTarget.update(target);
        }
    }

    /// <summary>Call in each frame without <see cref="draw"/>: the arrow above the aim stays where it was drawn last.</summary>
    public void Hide() => m_trackingArrowTarget.Hide();

    public void draw()
    {
        bool shown = m_tracking && !Game.IsScreenShotMode;
        if (!shown || !_overTarget.isVisible())
        {
            Hide();
        }
        if (shown)
        {
            _plain.draw();
            _firstPerson.draw();
            _overTarget.draw();
        }
    }

    public bool isGuideArrowShow(int showDistance, bool distanceOnly)
    {
        if (getTargetObject() is not { } target || !distanceOnly && !isTargetArrowShow())
        {
            return true;
        }
        float distance = distanceOnly ? target.calcAttackDist(Game.m_myPos, Game.m_myModelAddBattleRadiusXZ) : GroundDistance(getTargetPosition());
        int radius = target.getModelScale() * (target.m_modelRadiusXZ + target.m_modelAddBattleRadiusXZ) / 100;
        return distance >= showDistance + radius
            || !distanceOnly && (Game.m_nowTargetGroup, Game.m_nowTargetId) != (target.m_characterGroupId, target.m_characterId);
    }

    /// <summary>The next point on the way: around a wall, else along the quest's road, else the aim itself.</summary>
    public Vector3 getTargetPosition()
    {
        DrawObjectManagerObject? target = getTargetObject();
        Vector3 aim = target?.m_nowPos.m_value ?? new(Game.m_myStatus.GetTrackingTargetPosX(), 0, Game.m_myStatus.GetTrackingTargetPosZ());
        _goal.m_value = aim with { Y = 0 };
        if (Game.m_astar.searchRoute(Game.m_myPos, _goal, slant: true, borrow: true) is [_, var next, ..] route)
        {
            m_targetPosition = route is [_, _, var after, ..] ? roundTurn(m_myPos, next.m_value, after.m_value) : next.m_value;
        }
        else if (Game.getTrackingQuestNaviPos() is not { } road || target is not null && GroundDistance(aim) <= NearAim)
        {
            m_targetPosition = aim;
        }
        else
        {
            m_targetPosition = m_targetPosition is { X: 0, Z: 0 } ? road.m_value : interpolate(road.m_value, m_targetDir, m_myPos, Game.m_oneFlameSpeed);
        }
        m_targetDir = calcDir(m_myPos);
        return m_targetPosition;
    }

    public Vector3 calcDir(Vector3 pos)
    {
        Vector3 way = (m_targetPosition - pos) with { Y = 0 };
        return way.Length() < 1 ? way : Vector3.Normalize(way);
    }

    private static float GroundDistance(Vector3 place) => ((place - m_myPos) with { Y = 0 }).Length();

    private void ForgetDirection() => (m_targetPosition, m_targetDir) = (Vector3.Zero, Vector3.UnitZ);

    /// <summary>Tells once that the monster is near, and again only after the player has been away.</summary>
    private void FollowHideArea((int, int) target, bool monsterRule, bool show, GuiManager gui)
    {
        if (m_trackingQuestHideAreaIn is { } entered)
        {
            m_trackingQuestHideAreaIn = monsterRule && show || entered != target ? null : entered;
        }
        else if (monsterRule && !show)
        {
            m_trackingQuestHideAreaIn = target;
            FieldNotices.addInfo(Texts.MES_INDEX_TRACKING_ARROW_NEAR_TARGET, Graphics.getColorOfColor(Tones.QuarryNear));
        }
    }
}
