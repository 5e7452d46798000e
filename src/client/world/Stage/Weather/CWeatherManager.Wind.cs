/*
 * Makes streaks of wind near the own character and removes them when they have passed.
 * CWeatherManager calls proceed in every frame; it counts down a wait, adds a streak when there is
 * room, and then lets each streak move its texture by one step. A streak whose play returns false
 * is released and dropped. Angle and widths are read when a streak is made, so a change affects
 * later streaks only.
 */
namespace gameMainParts;

public sealed partial class CWeatherManager
{
    /// <summary>Lets streaks of wind pass the own character from time to time.</summary>
    public sealed class CWindObjManager
    {
        internal const float UsualStartWidth = 12, UsualEndWidth = 36;

        private const int MostStreaks = 5, LongestWaitSeconds = 3;

        private readonly List<CWindObj> m_windObjList = [];
        private Node? m_weatherEffectsParent;
        /// <summary>
        /// The wait starts at zero, so the first streak comes with the first enabled proceed.
        /// </summary>
        private float m_waitTime, m_startWidth = UsualStartWidth, m_endWidth = UsualEndWidth;

        public CWindObjManager() => initialize();

        public bool enable { get; set; } = true;

        /// <summary>Degrees about the vertical axis.</summary>
        public float angle { private get; set; } = 45;

        public void initialize()
        {
            // Streaks of an earlier start must go before the parent is looked up anew.
            release();
            m_weatherEffectsParent = findWeatherEffectParent();
        }

        public void release()
        {
            m_windObjList.ForEach(static streak => streak.release());
            m_windObjList.Clear();
        }

        public void SetWidth(float start, float end) => (m_startWidth, m_endWidth) = (start, end);

        [Spare]
        public void create(Vector3D pos, float angle) => m_windObjList.Add(new(pos, angle, m_weatherEffectsParent, UsualStartWidth, UsualEndWidth));

        public void proceed()
        {
            // While disabled, the wait stands still and the streaks neither move nor end.
            if (!enable)
            {
                return;
            }
            m_waitTime -= FrameTime.Delta;
            // With five streaks in the air the wait runs on below zero, and a new one comes in the
            // frame after a place falls free.
            if (m_waitTime <= 0 && m_windObjList.Count < MostStreaks)
            {
                m_windObjList.Add(new(Game.m_myPos, angle, m_weatherEffectsParent, m_startWidth, m_endWidth));
                // Whole seconds from 0 to 3; after a 0 the next streak comes in the following
                // frame.
                m_waitTime = UpTo(LongestWaitSeconds);
            }
            // Runs backwards, so that RemoveAt does not shift streaks that are still to be
            // visited.
            for (int i = m_windObjList.Count - 1; i >= 0; i--)
            {
                if (!m_windObjList[i].play())
                {
                    m_windObjList[i].release();
                    m_windObjList.RemoveAt(i);
                }
            }
        }
    }

    /// <summary>One streak: a wavy line along which its picture slides once, in five seconds.</summary>
    public sealed class CWindObj
    {
        private const float SlidePerSecond = 0.4f;

        private static readonly Property s_texture = "_MainTex";
        /// <summary>
        /// Runs 1600 units along the node's Z axis, at heights between 80 and 120.
        /// </summary>
        private static readonly Vector3[] s_wave =
            [new(0, 100, 800), new(0, 87, 600), new(0, 80, 350), new(0, 87, 100), new(0, 113, -100), new(0, 120, -350), new(0, 113, -600), new(0, 100, -800)];

        private Node? m_obj;
        private LineStrip? m_lineRenderer;
        /// <summary>
        /// Slides from 1 down to -1; at 0.4 per second these 2 units take the five seconds.
        /// </summary>
        private float m_offset = 1;

        /// <param name="pos">In the game's space; the streak passes somewhere near it.</param>
        public CWindObj(Vector3D pos, float angle, Node? parent, float startWidth, float endWidth)
        {
            m_obj = ZQResources.Load<Node>(ParticleFolder + "windObj", true)?.Copy(parent);
            m_lineRenderer = m_obj?.GetBelow<LineStrip>();
            if (m_obj is null || m_lineRenderer is null)
            {
                // The streak stays without a line, so its first play returns false and the manager
                // removes it.
                return;
            }
            // The engine's X is the game's X negated. For a character at (1000, 10, 500) the
            // streak lands at X -1300 to -700, Y -10 to 90 and Z 200 to 800.
            m_obj.Position = new(UpTo(600) - 300 - pos.getX(), pos.getY() + UpTo(100) - 20, pos.getZ() + UpTo(600) - 300);
            m_obj.Turn(new(0, angle, 0));
            m_lineRenderer.Points.Clear();
            foreach (Vector3 point in s_wave)
            {
                // LocalToWorld holds the position and the turn, so both must be set before the
                // points are worked out.
                m_lineRenderer.Points.Add(Vector3.Transform(point, m_obj.LocalToWorld));
            }
            m_lineRenderer.StartWidth = startWidth;
            m_lineRenderer.EndWidth = endWidth;
            m_lineRenderer.Changed();
        }

        /// <returns>False when it has passed.</returns>
        public bool play()
        {
            m_offset -= SlidePerSecond * FrameTime.Delta;
            if (m_offset <= -1 || !m_lineRenderer.Live() || m_lineRenderer.Own is not [{ } material, ..])
            {
                return false;
            }
            material.SetOffset(s_texture, new(m_offset, 0));
            return true;
        }

        public void release()
        {
            // The line's own materials are reached through the line, so they are destroyed before
            // its node.
            Array.ForEach(m_lineRenderer?.Own ?? [], Scene.DestroyNow);
            Scene.DestroyNow(m_obj);
            m_lineRenderer = null;
            m_obj = null;
        }
    }

    /// <summary>A random whole number from 0 to the limit, both included.</summary>
    private static int UpTo(int limit) => Util.nextRnd(limit, bZero: false, bNeg: false);
}
