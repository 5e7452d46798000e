/*
 * Turns announced treasure boxes into short effects in the world. Requests are queued and become
 * boxes in the next proceed, which also advances the living ones and removes those whose time is
 * over. Each box is made of three copies: the box, the things in it, moved by their own
 * TreasureItemControl, and the particles. cleanup must run first, as it loads the templates and
 * makes the folders and the collect point; exit takes down all but the templates.
 */
namespace gameMainParts;

/// <summary>
/// Boxes that pop up where somebody stood, for a few seconds: what they hold jumps out and flies to the menu. The server announces them; these are not
/// the boxes that the player opens.
/// </summary>
public sealed partial class TreasureBoxManager : IModeGameMainObserver
{
    /// <summary>While there are more, no new one comes.</summary>
    public const int POP_LIMIT = 20;

    /// <summary>Seconds until the box shows, and of its whole life.</summary>
    public const float TIME_POP_DELAY = 2, TIME_POP_DURATION = 5;

    private const string PATH_PREFAB_TREASURE_BOX = "TreasureBoxEffect/eff_box_001a", PATH_PREFAB_TREASURE_ITEM_EFFECT = "TreasureBoxEffect/TreasureItemEffect",
        PATH_PREFAB_TREASURE_ITEM_EFFECT2 = "TreasureBoxEffect/eff_takarabox_particle/eff_takarabox_particle";

    /// <summary>
    /// Seconds on the same scale as TIME_POP_DELAY. With the default speeds the things jump at 2.8,
    /// land about 2 * 150 / 380 = 0.8 later and fly for 0.5, so they arrive at about 4.1, before
    /// the box goes at 5. Longer delays must leave room for that.
    /// </summary>
    private const float ParticleDelay = 2.5f, ItemDelay = 2.8f, ItemHeight = 13, CollectDepth = 300;

    private readonly List<TreasureBoxRequest> m_request = [];
    private readonly List<TreasureBoxDataSet> m_treasurebox = [];

    private Node? m_prefabTreasureBox, m_prefabEffect, m_prefabEffect2;

    /// <summary>In the world, and over it with the names.</summary>
    private Node? m_TreasureBoxEffectFolder, _itemFolder;

    /// <summary>Before the camera, where the item menu is.</summary>
    private Node? m_objCollectTargetPoint;

    /// <summary>Boxes that are alive.</summary>
    public int Count => m_treasurebox.Count;

    private static bool IsCutScene => Cutscenes.IsPlaying();

    /// <summary>
    /// Prepares the effects, despite its name. What an earlier run left is removed first, or its
    /// folders would stay in the scene without an owner.
    /// </summary>
    public void cleanup()
    {
        exit();
        m_prefabTreasureBox = BuiltIn.Load<Node>(PATH_PREFAB_TREASURE_BOX);
        m_prefabEffect = BuiltIn.Load<Node>(PATH_PREFAB_TREASURE_ITEM_EFFECT);
        m_prefabEffect2 = BuiltIn.Load<Node>(PATH_PREFAB_TREASURE_ITEM_EFFECT2);
        m_TreasureBoxEffectFolder = new("TreasureBoxEffects");
        _itemFolder = new("TreasureItemEffects", ZQUITools.FindUIRoot3D());
        // A first position only; MoveCollectPoint replaces it while there are boxes or requests,
        // if the camera is found.
        m_objCollectTargetPoint = new("ItemCollectPoint", MainCameraUtil.getUi3dCameraObject()) { LocalPosition = new(110, -43, 250) };
    }

    /// <param name="x">Of the place in the game's coordinates. Somebody who still stands there is asked instead; the height is the ground's.</param>
    /// <param name="item1_equip">The slot for which the equipment is, from 1; 0 for none.</param>
    public void requestTreasureBox(int cid, int gid, int x, int y, int z, bool item0_quest, int item1_equip, int item1_rank, bool item2_money,
        bool item3_use) => m_request.Add(new(cid, gid, new(x, y, z), item0_quest, item1_equip, item1_rank, item2_money, item3_use));

    public void proceed(float flameTime)
    {
        if (m_request.Count == 0 && Count == 0)
        {
            return;
        }
        // Asked once, so that the requests and the living boxes are treated alike within a frame.
        bool isCutScene = IsCutScene;
        MoveCollectPoint();
        foreach (TreasureBoxRequest request in m_request)
        {
            // Count grows inside the loop: with 20 alive one more is made, and at 21 further
            // requests are passed over.
            if (!isCutScene && Count <= POP_LIMIT)
            {
                m_treasurebox.Add(createTreasureBox(request));
            }
        }
        // Requests that made no box are dropped too, and do not come back after a cut scene.
        m_request.Clear();
        for (int i = Count - 1; i >= 0; i--)
        {
            // A cut scene ends all living boxes at once. Backwards, so that removal does not shift
            // boxes still to be visited.
            if (isCutScene || !m_treasurebox[i].Proceed(flameTime))
            {
                m_treasurebox[i].Destroy();
                m_treasurebox.RemoveAt(i);
            }
        }
    }

    /// <summary>
    /// Boxes go before the folders that hold their nodes. The loaded templates are kept.
    /// </summary>
    public void exit()
    {
        m_request.Clear();
        m_treasurebox.ForEach(static box => box.Destroy());
        m_treasurebox.Clear();
        Scene.Destroy(m_objCollectTargetPoint);
        Scene.Destroy(m_TreasureBoxEffectFolder);
        Scene.Destroy(_itemFolder);
        m_objCollectTargetPoint = m_TreasureBoxEffectFolder = _itemFolder = null;
    }

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
    }

    public void draw(Graphics g, int drawType, int dcFlags)
    {
    }

    /// <summary>
    /// Gives null without a template, and the callers carry on without that part of the effect.
    /// looksAlong is a direction, not a point; zero leaves the rotation as copied.
    /// </summary>
    private static Node? Copy(Node? template, Node? folder, Vector3 position, Vector3 looksAlong)
    {
        if (template?.Copy(folder) is not { } copy)
        {
            return null;
        }
        copy.LocalPosition = position;
        if (looksAlong != Vector3.Zero)
        {
            copy.LookAt(copy.Position + looksAlong);
        }
        return copy;
    }

    /// <summary>
    /// Puts the target of the flight where the item button is on the screen. Things in flight read
    /// its position every frame, so they follow if the button or the camera moves.
    /// </summary>
    private void MoveCollectPoint()
    {
        if (MainCameraUtil.getUi3dCameraObject()?.Get<Camera>() is { } camera && m_objCollectTargetPoint.Live())
        {
            RectF button = CMainUI.getItemMenuButtonRect();
            // With the item menu limited, the target lies half a pixel beyond the right edge, so
            // things leave the screen there. Otherwise it is the middle of the button: X 100 and
            // width 40 give 120.
            Vector2 place = Game.isMenuLimit(MenuIds.Items) ? new(Screen.Width + 0.5f, 0.5f)
                : new(button.X + button.Width / 2, button.Y + button.Height / 2);
            m_objCollectTargetPoint.Position = camera.ScreenToWorld(new(place, CollectDepth));
        }
    }

    private TreasureBoxDataSet createTreasureBox(TreasureBoxRequest request)
    {
        // The character may have moved since the announcement, so its present position is
        // preferred to the announced one.
        Vector3 place = Objects.getChara(request.m_gid, request.m_cid)?.m_nowPos.m_value
            ?? request.m_posision;
        DrawObjectManager.testHitGround(place.X, 0, place.Z, out float ground, checkGroundMesh: false, noHitGround: false);
        // The scene has X reversed against the game's coordinates. Despite its name, away points
        // from the box to the player: with the box at X 10, Z 5 and the player at 4, 1, the scene
        // has them at -10, 5 and -4, 1, and away is 6, 0, -4. The box looks along it, the things
        // the other way.
        Vector3 me = Game.m_myPos.m_value, position = new(-place.X, ground, place.Z), away = new(place.X - me.X, 0, me.Z - place.Z);
        Node? box = Copy(m_prefabTreasureBox, m_TreasureBoxEffectFolder, position, away);
        // Without a box, or without that node in it, the things start at the position of the box
        // itself.
        Vector3 opening = (box?.FindBelow("finishpoint")?.Position ?? position) with { Y = ground };

        Node? items = Copy(m_prefabEffect, _itemFolder, opening + new Vector3(0, ItemHeight, 0), -away);
        if (items?.Get<TreasureItemControl>() is { } control)
        {
            // Init has to come first, as it builds the lists that Setup and StartAnimation go
            // through.
            control.Init();
            control.SetCollectTargetPoint(m_objCollectTargetPoint);
            control.Setup(request.m_item0, request.m_item1_equip, request.m_item1_rank, request.m_item2, request.m_item3);
            control.StartAnimation(ItemDelay);
        }
        Node? particles = Copy(m_prefabEffect2, m_TreasureBoxEffectFolder, opening, Vector3.Zero);
        particles?.Name = "TreasureEffectParticle";
        // The things are not in this list because their control does its own waiting and keeps
        // them at scale zero until then.
        return new(box, items, particles, [new(TIME_POP_DELAY, box, OpenBox), new(ParticleDelay, particles, Burst)]);
    }

    private static void OpenBox(Node box)
    {
        // Rewound first, so that the clip starts from its beginning.
        ClipPlayer? player = box.Get<ClipPlayer>();
        player?.Rewind();
        player?.Play();
    }

    private static void Burst(Node particles)
    {
        List<Particles> all = [];
        particles.CollectBelow(all);
        // The list already holds the systems below, so each is restarted without its children;
        // otherwise some would be restarted repeatedly.
        foreach (Particles one in all)
        {
            one.Stop(children: false);
            one.Play(children: false);
        }
    }

    /// <summary>A box that the server has announced.</summary>
    private sealed record TreasureBoxRequest(int m_cid, int m_gid, Vector3 m_posision, bool m_item0, int m_item1_equip, int m_item1_rank, bool m_item2,
        bool m_item3);
}
