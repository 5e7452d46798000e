/*
 * Moves up to four things out of a box and then to a target point. Init, SetCollectTargetPoint,
 * Setup and StartAnimation are called in that order; from then on Frame drives UpdateAnimation
 * through the steps Waits, Jumps, Flies and Done. Each thing has a TreasureItemDataSet with its
 * speed, its timer and the copy that flies. Whether a thing takes part is told by its node being
 * active, which Setup decides. Destroy has to be called at the end, because copies live outside
 * this node.
 */
namespace gameMainParts;

/// <summary>What a treasure box held: it jumps out, and from its first bounce on flies to the item menu.</summary>
public sealed class TreasureItemControl : Behaviour
{
    /// <summary>Seconds of the flight.</summary>
    public const float TIME_COLLECT_SPEED = 0.5f;

    /// <summary>
    /// The diagonal of 60 and 60 is about 84.85, so things that go straight move as fast sideways
    /// as those that go aslant.
    /// </summary>
    private const float Sideways = 60, Straight = 84.84f;

    /// <summary>Set by the template.</summary>
    public Node? m_itemQuest, m_itemEquip, m_itemMoney, m_itemUse, m_itemEquipHalo;
    public Node? m_itemEquipR_Hand, m_itemEquipL_Hand, m_itemEquipHead, m_itemEquipChest, m_itemEquipLegs, m_itemEquipBack, m_itemEquipShoulder, m_itemEquipRing;

    /// <summary>Units a second at the start, and what each second takes of that.</summary>
    public float speed_y = 150, gravity = 380;

    /// <summary>What a bounce leaves of the speed, up and to the sides.</summary>
    public float reflection_y = 0.5f, resistance_xz = 0.6f;

    /// <summary>Of the flight.</summary>
    public Curve animationcurve = Curve.Ease(0, 0, 1, 1);

    /// <summary>By <see cref="SLOT"/>.</summary>
    private Node?[] m_gameObjectEquipList = [];
    private Colour[] m_colorList = [];
    /// <summary>
    /// Quest thing, equipment, money and usable thing, in the order that StartAnimation gives out
    /// directions.
    /// </summary>
    private TreasureItemDataSet[] m_collectitem = [];

    private Node? m_objCollectTargetPoint;
    private bool m_playing;
    private Step m_step;
    private float m_playTime, m_treasureBoxDelay;
    /// <summary>
    /// Bounces since StartAnimation; the first one starts the flight.
    /// </summary>
    private int m_boundcount;

    /// <summary>
    /// The values are indexes into m_gameObjectEquipList, so both must keep the same order.
    /// </summary>
    public enum SLOT
    {
        NONE, R_HAND, L_HAND, HEAD, CHEST, LEGS, BACK, SHOULDER, RING, MAX
    }

    private enum Step
    {
        Waits, Jumps, Flies, Done
    }

    /// <summary>Once, before anything else.</summary>
    public void Init()
    {
        // NONE has no node, which is why the list starts with null and Setup begins at R_HAND.
        m_gameObjectEquipList = [null, m_itemEquipR_Hand, m_itemEquipL_Hand, m_itemEquipHead, m_itemEquipChest, m_itemEquipLegs, m_itemEquipBack,
            m_itemEquipShoulder, m_itemEquipRing];
        m_colorList = Tones.Effects.Finds;
        m_collectitem = [new(m_itemQuest), new(m_itemEquip), new(m_itemMoney), new(m_itemUse)];
    }

    public void SetCollectTargetPoint(Node? point) => m_objCollectTargetPoint = point;

    /// <param name="item1_equip">One of <see cref="SLOT"/>; none for 0 and below.</param>
    public void Setup(bool item0, int item1_equip, int item1_rank, bool item2, bool item3)
    {
        ZQUITools.SetObjActive(m_itemQuest, item0);
        ZQUITools.SetObjActive(m_itemEquip, item1_equip > 0);
        ZQUITools.SetObjActive(m_itemMoney, item2);
        ZQUITools.SetObjActive(m_itemUse, item3);
        // Without equipment its whole node is off, so the pieces and the halo need no change.
        if (item1_equip <= 0)
        {
            return;
        }
        // One piece is shown and the others hidden. A slot beyond RING matches none, and all
        // pieces stay hidden.
        for (int slot = (int)SLOT.R_HAND; slot < m_gameObjectEquipList.Length; slot++)
        {
            ZQUITools.SetObjActive(m_gameObjectEquipList[slot], slot == item1_equip);
        }
        // Colours only the first of the renderer's own materials; without a renderer or material
        // the halo stays as it is.
        if (m_itemEquipHalo?.Get<Renderer>()?.Own is [{ } halo, ..])
        {
            // Ranks outside the table take the nearest colour: -1 the first, a too high one the
            // last.
            halo.Colour = m_colorList[Math.Clamp(item1_rank, 0, m_colorList.Length - 1)];
        }
    }

    /// <param name="delay">Seconds until the things jump.</param>
    public void StartAnimation(float delay)
    {
        (m_playing, m_step, m_playTime, m_treasureBoxDelay, m_boundcount) = (true, Step.Waits, 0, delay, 0);
        // One direction for each entry of m_collectitem; the second number becomes Z. A fifth
        // thing would need a fifth way here.
        Vector2[] ways = [new(Sideways, Sideways), new(-Sideways, Sideways), new(Straight, 0), new(-Straight, 0)];
        for (int i = 0; i < m_collectitem.Length; i++)
        {
            // All get the same upward speed, so they rise and land together and differ only in
            // direction.
            m_collectitem[i].m_speed = new(ways[i].X, speed_y, ways[i].Y);
            m_collectitem[i].m_objJump?.LocalPosition = Vector3.Zero;
        }
    }

    /// <summary>
    /// Removes the flying copies but leaves the things themselves.
    /// </summary>
    public void Reset() => Array.ForEach(m_collectitem, static item => item.DropCopy());

    /// <summary>
    /// Stops the animation and lets go of the lists; the node itself is left to the caller.
    /// </summary>
    public void Destroy()
    {
        Reset();
        (m_collectitem, m_objCollectTargetPoint, m_playing) = ([], null, false);
    }

    protected override void Frame()
    {
        if (m_playing)
        {
            UpdateAnimation(FrameTime.Delta);
        }
    }

    /// <summary>
    /// Looks at the point opposite the camera: with the thing at 10 and the camera at 4 on an axis,
    /// that is 16. At the same position there would be no direction, so nothing is turned.
    /// </summary>
    private static void TurnFromCamera(Node item)
    {
        if (Camera.Main is { } camera && item.Position != camera.Node.Position)
        {
            item.LookAt(2 * item.Position - camera.Node.Position);
        }
    }

    internal void UpdateAnimation(float seconds)
    {
        m_playTime += seconds;
        switch (m_step)
        {
            case Step.Waits:
                // Things are hidden by scale while they wait, as their active state already tells
                // which ones the box holds. The frame that ends the wait shows them; the first
                // move comes in the next.
                m_step = m_playTime > m_treasureBoxDelay ? Step.Jumps : Step.Waits;
                foreach (TreasureItemDataSet item in m_collectitem)
                {
                    item.m_objJump?.LocalScale = m_step == Step.Jumps ? Vector3.One : Vector3.Zero;
                }
                break;
            case Step.Jumps:
                Jump(seconds);
                break;
            // The condition itself moves the copies in each frame; the body runs only once none is
            // left in flight.
            case Step.Flies when !proceedCollectItem(seconds):
                (m_playing, m_step) = (false, Step.Done);
                break;
        }
    }

    private void Jump(float seconds)
    {
        bool any = false, bounced = false;
        foreach (TreasureItemDataSet item in m_collectitem)
        {
            if (item.m_objJump is { Active: true } thing)
            {
                any = true;
                bounced |= item.Jump(thing, seconds, this);
                TurnFromCamera(thing);
            }
        }
        // With no active thing there is nothing to animate, and the control stops.
        m_playing = any;
        // One bounce of any thing is enough, and all active ones then fly off together.
        if (bounced && ++m_boundcount == 1)
        {
            m_step = Step.Flies;
            startCollectItem();
        }
    }

    /// <summary>Copies take the way, so that the things themselves can jump again.</summary>
    private void startCollectItem()
    {
        foreach (TreasureItemDataSet item in m_collectitem)
        {
            // A copy left from an earlier run is removed before its reference is overwritten.
            item.DropCopy();
            item.m_timer = 0;
            if (item.m_objJump is { Active: true } thing)
            {
                // The copy goes beside this node, so its position and rotation are set again from
                // those of the thing in the world.
                item.m_objCollect = thing.Copy(Node.Parent);
                item.m_position = item.m_objCollect.Position = thing.Position;
                item.m_objCollect.Rotation = thing.Rotation;
                // Hides the thing behind its copy. Setup has to make it active again before it can
                // jump another time.
                thing.Active = false;
            }
        }
    }

    /// <returns>False when all have arrived.</returns>
    private bool proceedCollectItem(float seconds)
    {
        bool flies = false;
        foreach (TreasureItemDataSet item in m_collectitem)
        {
            // The first frame adds no time, so each copy begins exactly where the thing landed.
            item.m_timer += item.m_proccounter > 0 ? seconds : 0;
            // Without a target nothing counts as flying, so the animation ends; Reset or Destroy
            // then removes the copies.
            if (item.m_objCollect is not { } copy || !m_objCollectTargetPoint.Live())
            {
                continue;
            }
            if (item.m_timer > TIME_COLLECT_SPEED)
            {
                item.DropCopy();
                continue;
            }
            if (item.m_timer > 0)
            {
                // The curve is asked by the share of the time: 0.125 of 0.5 seconds asks at 0.25.
                // The clamp keeps a curve that overshoots from carrying the thing past its target.
                float share = Math.Clamp(animationcurve.At(Math.Min(item.m_timer / TIME_COLLECT_SPEED, 1)), 0, 1);
                // Starts from the stored landing place rather than the last position, so the path
                // depends on time and not on the frame rate.
                copy.Position = Vector3.Lerp(item.m_position, m_objCollectTargetPoint.Position, share);
                TurnFromCamera(copy);
            }
            item.m_proccounter++;
            flies = true;
        }
        return flies;
    }

    /// <summary>One thing on its way.</summary>
    private sealed class TreasureItemDataSet(Node? jumps)
    {
        public readonly Node? m_objJump = jumps;
        public Node? m_objCollect;
        public Vector3 m_speed, m_position;

        /// <summary>Seconds in flight, and the frames that it has taken.</summary>
        public float m_timer;
        public int m_proccounter;

        /// <returns>True when it hits the ground. In that frame it still moves as before.</returns>
        public bool Jump(Node thing, float seconds, TreasureItemControl rules)
        {
            // The move uses the speed from before gravity: from height 0 at 150, a step of 0.1
            // seconds rises by 15, and the speed then falls to 112.
            Vector3 before = m_speed, place = thing.LocalPosition + before * seconds;
            m_speed.Y -= rules.gravity * seconds;
            bool bounces = place.Y < 0;
            if (bounces)
            {
                // With the defaults, a fall at -150 turns into 75 upwards, and 60 to the side
                // becomes 36.
                m_speed = new(before.X * rules.resistance_xz, -m_speed.Y * rules.reflection_y, before.Z * rules.resistance_xz);
                // Height 0 is the origin of the parent node, which serves as the ground.
                place.Y = 0;
            }
            thing.LocalPosition = place;
            return bounces;
        }

        public void DropCopy()
        {
            Scene.Destroy(m_objCollect);
            m_objCollect = null;
        }
    }
}
