namespace yxMobile;

public sealed partial class GameDataSet
{
    /// <summary>A path across the zone and how far the player has come on it. The progress never goes back. Distances ignore the height.</summary>
    public sealed class NaviPathData
    {
        private const float LookAhead = 200, Tiny = 0.0001f, Far = 1000000;

        // The ground between the player and the path is probed from above, about ten times.
        private const float Probes = 10, LongestProbeStep = 50, ProbeHeight = 10000;
        private const uint GroundLayer = 1 << 10;

        private readonly Vector3D _ahead = new();

        public int m_questId;
        public Vector3D m_startPos = new(), m_goalPos = new();

        /// <summary>Null without points.</summary>
        public Vector3D[]? m_posList;

        /// <summary>The point where the next search starts, and the one that the player is heading for.</summary>
        public int m_minIndex, m_nowIndex = -1;

        /// <returns>False when the message ends before the path does.</returns>
        public bool recvTrackingQuestNaviPath(byte[] bytes, int length)
        {
            var body = new BinaryAdapter(bytes, 0, length);
            m_questId = body.readInt32();
            body.skipInt32();
            if (body.ReadList(body.readInt32(), static b => new Vector3D(x: b.readInt32(), 0, z: b.readInt32())) is not { } points)
            {
                return false;
            }
            (m_posList, m_nowIndex) = points.Length > 0 ? (points, 1) : (null, -1);
            m_startPos = points.Length > 0 ? new(points[0]) : new();
            m_goalPos = points.Length > 0 ? new(points[^1]) : new();
            return true;
        }

        /// <summary>The cell of this place lies on what is left of the path.</summary>
        public bool LeadsThrough(Vector3D pos)
        {
            if (m_posList is not { Length: > 0 } points)
            {
                return false;
            }
            (int x, int z) = CellOf(pos);
            int first = Math.Min(m_minIndex, points.Length - 1);
            (int X, int Z) from = CellOf(points[first]);
            foreach (Vector3D point in points.AsSpan(first))
            {
                (int X, int Z) to = CellOf(point);
                bool straight = from.X == to.X || from.Z == to.Z;
                if (straight ? IsBetween(x, from.X, to.X) && IsBetween(z, from.Z, to.Z) : (x, z) == to)
                {
                    return true;
                }
                from = to;
            }
            return false;
        }

        /// <summary>Goes on to the nearest of the segments ahead that the player can reach over ground; of two equally near, the later.</summary>
        public void seekIndex(Vector3D pos)
        {
            if (m_posList is not { Length: >= 2 } points)
            {
                return;
            }
            float best = Far;
            m_nowIndex = Math.Min(m_minIndex + 1, points.Length - 1);
            for (int i = m_minIndex + 1; i < points.Length; i++)
            {
                Vector3 from = points[i - 1].m_value, to = points[i].m_value;
                float length = Flat(to - from).Length();
                if (length < Tiny)
                {
                    continue;
                }
                Vector3 onLine = Project(pos.m_value, from, to, out float along);
                Vector3 near = along < 0 ? from : along > length ? to : onLine;
                float distance = Flat(near - pos.m_value).Length();
                if (distance > best)
                {
                    continue;
                }
                if (!HasGround(pos.m_value, near))
                {
                    break;
                }
                (m_nowIndex, best) = (i, distance);
            }
            m_minIndex = Math.Max(m_nowIndex - 1, 0);
        }

        /// <summary>The point beside the player on the line of the segment that ends at <paramref name="idx"/>.</summary>
        /// <returns>-1 without such a segment, 0 when the player stands before the start, else 1.</returns>
        public int calcNearPoint(Vector3D pos, int idx, Vector3D result)
        {
            int i = Math.Max(idx, m_minIndex + 1);
            if (m_posList is not { } points || i >= points.Length)
            {
                return -1;
            }
            Vector3 from = points[i - 1].m_value, to = points[i].m_value;
            bool atStart = Whole(pos.m_value - from).Length() < 1;
            if (atStart || Flat(to - from).Length() < Tiny)
            {
                result.m_value = atStart ? from : to;
                return 1;
            }
            Vector3 onLine = Project(pos.m_value, from, to, out float along);
            bool beforeStart = i == 1 && along < 0;
            result.m_value = beforeStart ? from : onLine;
            return beforeStart ? 0 : 1;
        }

        /// <returns>The point 200 units ahead of the player, good until the next call; null without points.</returns>
        public Vector3D? getTrackingPos(Vector3D pos)
        {
            if (m_posList is not { } points)
            {
                return null;
            }
            if (m_nowIndex >= points.Length)
            {
                return m_goalPos;
            }
            seekIndex(pos);
            int side = calcNearPoint(pos, m_nowIndex, _ahead);
            if (side < 0)
            {
                return points.Length < 2 ? m_startPos : points[Math.Min(m_minIndex + 1, points.Length - 1)];
            }
            float budget = LookAhead - (side == 0 ? _ahead.getDistanceXZ(pos) : 0);
            for (int i = m_nowIndex; budget > 0; i++)
            {
                Vector3 way = Flat(points[i].m_value - _ahead.m_value);
                if (way.Length() > budget)
                {
                    _ahead.m_value += Vector3.Normalize(way) * budget;
                    break;
                }
                if (i + 1 == points.Length)
                {
                    return m_goalPos;
                }
                _ahead.set(points[i]);
                budget -= way.Length();
            }
            return _ahead;
        }

        private static (int X, int Z) CellOf(Vector3D pos) => ((int)pos.getX() / CellSize, (int)pos.getZ() / CellSize);

        private static bool IsBetween(int value, int a, int b) => value >= Math.Min(a, b) && value <= Math.Max(a, b);

        private static Vector3 Flat(Vector3 v) => v with { Y = 0 };

        private static Vector3 Whole(Vector3 v) => Flat(Vector3.Truncate(v));

        /// <returns>The nearest point on the line, at the player's height.</returns>
        private static Vector3 Project(Vector3 pos, Vector3 from, Vector3 to, out float along)
        {
            Vector3 direction = Vector3.Normalize(Flat(to - from));
            along = Vector3.Dot(direction, Whole(pos - from));
            return (from + direction * along) with { Y = pos.Y };
        }

        private static bool HasGround(Vector3 from, Vector3 to)
        {
            float distance = Vector3.Distance(from, to);
            if (distance < Tiny)
            {
                return true;
            }
            float step = Math.Min(distance / Probes, LongestProbeStep);
            for (int k = 1; (k + 1) * step < distance; k++)
            {
                if (!HasGround(Vector3.Lerp(from, to, (k - 1) * step / distance)))
                {
                    return false;
                }
            }
            return HasGround(to);
        }

        private static bool HasGround(Vector3 place) =>
            PhysicsUtil.RaycastWrap(new(-place.X, ProbeHeight, place.Z), -Vector3.UnitY, out _, 2 * ProbeHeight, GroundLayer);
    }
}
