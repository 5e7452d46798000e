/*
 * Keeps one line for each hunting monster and one for the player's own target, and redraws them
 * whenever proceed runs. add and SetMyLine create a CHateLineInfo, which copies a scene node when
 * it is made; this class owns that node and must destroy it when the line goes. proceed refreshes
 * the end points, picks the ribbon by who is hunted, and removes lines that no longer apply. Draw
 * bends the ribbon over the ground and moves its picture along.
 */
namespace gameMainParts;

/// <summary>Flowing ribbons over the ground: from each monster to the player or party member that it hunts, and from the player to the enemy.</summary>
public sealed class CHateLine
{
    private static readonly Ribbon s_atMe = new(Width: 12, Height: 5, Tones.Effects.HateLine, new(1, 0, 0));
    private static readonly Ribbon s_atFriend = new(Width: 6, Height: 5, new(0, 1, 1), new(0, 0, 1));
    private static readonly Ribbon s_mine = new(Width: 24, Height: 10, Colour.White, Tones.Effects.HateLine);

    /// <summary>
    /// Keyed by makeLineKey, so a monster has one line at most, and a new target replaces the old
    /// line.
    /// </summary>
    private readonly Dictionary<long, CHateLineInfo> m_lines = [];
    private CHateLineInfo? m_myLine;

    /// <summary>
    /// If the monster is not in view, the line starts at the player's own place until Follow finds
    /// the monster.
    /// </summary>
    public void add(int objectGroupId, int objectId, int targetGroupId, int targetId) =>
        add(objectGroupId, objectId, Objects.getObject(objectGroupId, objectId)?.m_nowPos ?? Game.m_myPos, targetGroupId, targetId);

    /// <summary>From a monster that is not in view.</summary>
    public void add(int objectGroupId, int objectId, Vector3D pos, int targetGroupId, int targetId)
    {
        if (objectId >= 0)
        {
            // Destroys the node of an earlier line. Overwriting the entry alone would leave that
            // node in the scene with nothing to remove it.
            remove(objectGroupId, objectId);
            m_lines[makeLineKey(objectGroupId, objectId)] = new(objectGroupId, objectId, pos.m_value)
            {
                m_baseObj = Objects.getObject(objectGroupId, objectId),
                m_targetGroupId = targetGroupId,
                m_targetId = targetId,
            };
        }
    }

    public void remove(int objectGroupId, int objectId)
    {
        if (m_lines.Remove(makeLineKey(objectGroupId, objectId), out CHateLineInfo? line))
        {
            Scene.DestroyNow(line.m_lineObj);
        }
    }

    /// <summary>
    /// Builds a new line, while UpdateMyLine turns an existing one to another enemy and keeps its
    /// node. A negative id does nothing here, so it does not take the line away; myRemove does.
    /// </summary>
    public void SetMyLine(int targetGroupId, int targetId)
    {
        if (targetId >= 0)
        {
            myRemove();
            m_myLine = new(GameDataSet.OBJECT_GROUP_MYSELF, Game.m_myCharacterId, Game.m_myPos.m_value);
            UpdateMyLine(targetGroupId, targetId);
        }
    }

    /// <summary>
    /// Does nothing when there is no own line, so it cannot create one.
    /// </summary>
    public void UpdateMyLine(int targetGroupId, int targetId)
    {
        if (targetId >= 0 && m_myLine is { } line)
        {
            (line.m_targetGroupId, line.m_targetId) = (targetGroupId, targetId);
            line.Follow(Objects.getObject(targetGroupId, targetId));
        }
    }

    public void myRemove()
    {
        Scene.DestroyNow(m_myLine?.m_lineObj);
        m_myLine = null;
    }

    public void clear()
    {
        foreach (CHateLineInfo line in m_lines.Values)
        {
            Scene.DestroyNow(line.m_lineObj);
        }
        m_lines.Clear();
        myRemove();
    }

    public void deleteObject() => clear();

    public bool contains(int objectGroupId, int objectId) => Find(objectGroupId, objectId) is not null;

    [Spare]
    public Node? getLineRendererObject(int objectGroupId, int objectId) => Find(objectGroupId, objectId)?.m_lineObj;

    [Spare]
    public DrawObjectManagerObject? getTargetObject(int objectGroupId, int objectId) => Find(objectGroupId, objectId)?.m_baseObj;

    /// <summary>
    /// Gives 0 both when there is no line and when the target id is 0; contains tells the two
    /// apart.
    /// </summary>
    public int getTargetCharacterId(int objectGroupId, int objectId) => Find(objectGroupId, objectId)?.m_targetId ?? 0;

    [Spare]
    public int getTargetGroupId(int objectGroupId, int objectId) => Find(objectGroupId, objectId)?.m_targetGroupId ?? 0;

    public void proceed()
    {
        foreach (CHateLineInfo line in m_lines.Values) // a dictionary may lose entries while it is walked
        {
            // Looked up on each pass, as the monster may come into view or leave it; the last
            // known place stays in use meanwhile.
            line.Follow(Objects.getObject(line.m_baseGroupId, line.m_baseId));
            bool huntsPlayer = line.m_targetGroupId == GameDataSet.OBJECT_GROUP_PC;
            if (huntsPlayer && line.m_targetId == Game.m_myCharacterId)
            {
                // In screenshot mode the line is hidden, not removed, so it returns when the mode
                // ends.
                line.Draw(line.m_basePos, Game.m_myPos.m_value, s_atMe, shown: !Game.IsScreenShotMode);
            }
            else if (huntsPlayer && Game.isPartyMember(line.m_targetId) && Objects.getObject(line.m_targetGroupId, line.m_targetId) is { } friend
                && (line.m_baseObj is null || line.m_baseObj.m_sprite?.isVisible() == true))
            {
                line.Draw(line.m_basePos, friend.m_nowPos.m_value, s_atFriend, shown: !Game.IsScreenShotMode);
            }
            else
            {
                // Reached when the target is neither the player nor a party member in view, or
                // when a monster that hunts a friend has no visible sprite. The line does not come
                // back by itself; add must be called again.
                remove(line.m_baseGroupId, line.m_baseId);
            }
        }
        if (m_myLine is { } mine)
        {
            // The own line keeps the enemy in m_baseObj and m_basePos, so here the base is the far
            // end, and the line is drawn from the player to it.
            mine.Follow(Objects.getObject(mine.m_targetGroupId, mine.m_targetId));
            mine.Draw(Game.m_myPos.m_value, mine.m_basePos, s_mine, shown: true);
        }
    }

    /// <summary>
    /// The group fills the upper 32 bits and the id the lower ones: group 2 with id 5 gives
    /// 8589934597. The cast to long must come before the shift, and the cast to uint keeps the sign
    /// of a negative id from overwriting the group.
    /// </summary>
    private static long makeLineKey(int groupId, int objectId) => (long)groupId << 32 | (uint)objectId;

    private CHateLineInfo? Find(int groupId, int objectId) => m_lines.GetValueOrDefault(makeLineKey(groupId, objectId));

    /// <param name="Height">Over the ground.</param>
    private sealed record Ribbon(float Width, float Height, Colour From, Colour To);

    private sealed class CHateLineInfo(int baseGroupId, int baseId, Vector3 basePos)
    {
        /// <summary>
        /// Must equal the number of places listed in Draw, since the loop there runs up to it.
        /// </summary>
        private const int Points = 5;

        /// <summary>The picture repeats once for each such length, within limits.</summary>
        private const float TileLength = 200, FewestTiles = 2, MostTiles = 20, TilesPerSecond = 0.4f;

        private static readonly Property s_picture = "_MainTex";

        public readonly int m_baseGroupId = baseGroupId, m_baseId = baseId;
        public readonly Node? m_lineObj = ZQResources.Load<Node>("effect/LinkLine/LinkLine2")?.Copy();

        /// <summary>The monster; for the own line the enemy.</summary>
        public DrawObjectManagerObject? m_baseObj;

        /// <summary>Where it was seen last.</summary>
        public Vector3 m_basePos = basePos;
        public int m_targetGroupId, m_targetId;

        /// <summary>
        /// Both carry over from one drawing to the next, so that the picture moves on smoothly.
        /// </summary>
        private float m_offset = -0.8f, m_tileScale = FewestTiles;

        public void Follow(DrawObjectManagerObject? dobj)
        {
            m_baseObj = dobj;
            // With null the last place is kept, so a line does not jump when its object goes out
            // of view.
            m_basePos = dobj?.m_nowPos.m_value ?? m_basePos;
        }

        /// <summary>The places are the game's.</summary>
        public void Draw(Vector3 from, Vector3 to, Ribbon ribbon, bool shown)
        {
            // Without a live node or one of its two renderers there is nothing to draw, and the
            // entry itself stays.
            if (!m_lineObj.Live() || m_lineObj.Get<CustomLineRenderer>() is not { } line || m_lineObj.Get<MeshRenderer>() is not { } renderer)
            {
                return;
            }
            from.Y += ribbon.Height;
            to.Y += ribbon.Height;
            // The middle is found first because the two quarter points lie between it and the
            // ends. For ends at X 0 and 400 the points lie at 0, 100, 200, 300 and 400, each inner
            // one at its own ground height.
            Vector3 middle = Between(from, to, ribbon.Height);
            ReadOnlySpan<Vector3> points = [from, Between(from, middle, ribbon.Height), middle, Between(middle, to, ribbon.Height), to];
            line.SetVertexCount(Points);
            for (int i = 0; i < Points; i++)
            {
                // X changes its sign only here, so the ground tests above still work with the
                // game's places.
                line.SetPosition(i, -points[i].X, points[i].Y, points[i].Z);
            }
            line.SetWidth(ribbon.Width, ribbon.Width);
            line.SetColor(ribbon.From, ribbon.To);

            // Height is ignored, so a slope adds no tiles. A length of 1000 gives 5, while 100 is
            // raised to 2 and 5000 is cut to 20.
            float tiles = Math.Clamp(((to - from) with { Y = 0 }).Length() / TileLength, FewestTiles, MostTiles);
            // The change of scale is taken off the offset, so offset plus scale moves with time
            // alone and the picture does not jump at that end when the length changes. Going from
            // 3 tiles to 3.5 shifts it by -0.5. The remainder drops whole repeats, which do not
            // show. m_tileScale must still hold the old value here.
            m_offset = (m_offset - FrameTime.Delta * TilesPerSecond + (m_tileScale - tiles)) % 1;
            m_tileScale = tiles;
            renderer.Own[0]?.SetScale(s_picture, new(tiles, 1));
            renderer.Own[0]?.SetOffset(s_picture, new(m_offset, 0));
            renderer.Enabled = shown;
        }

        private static Vector3 Between(Vector3 a, Vector3 b, float height)
        {
            Vector3 point = (a + b) / 2;
            // Where no ground is hit, the mean height of the two ends is used as the base.
            bool found = DrawObjectManager.testHitGround(point.X, point.Y, point.Z, out float ground, checkGroundMesh: true, noHitGround: false);
            return point with { Y = (found ? ground : point.Y) + height };
        }
    }
}
