/*
 * Shows the prizes of a draw by letting the chests open in turn. Started builds a chest for each
 * prize under a root and camera outside the window, then the states run from WaitFirst through
 * Open to WaitEnd. In Open, OpenChest starts a chest's motion, the event in that motion calls back
 * to show the prize, and Frame waits a moment before the next OpenChest. Skipping shows all prizes
 * at once and goes straight to WaitEnd, where the buttons that call the end callbacks appear.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The chests of a draw open one after another. Their camera has a picture of its own behind the interface.</summary>
public sealed class Gacha2ResultWindow : BaseFrameBehaviour
{
    public const string Path = "Gacha2/Gacha2ResultWindow";

    // The wider the screen, the more of its height the camera sees. The ratios are those of two screens that were tuned by eye.
    private const float BASE_ASPECT_RATIO = 1.6666f, BOTTOM_ASPECT_RATIO = 1.3333f, BASE_ORTHO_SIZE = 25, BOTTOM_ORTHO_SIZE = 20, LeastRatio = 0.1f;

    /// <summary>Seconds.</summary>
    private const float START_WAIT = 1, OPEN_INTERVAL = 0.3f;

    /// <summary>
    /// Five columns stand at x -30, -15, 0, 15 and 30. Of ten chests, index 7 falls in column 2 of
    /// the second row: x 0, y 4 - 20 = -16.
    /// </summary>
    private const int Layer = 25, InRow = 5, Across = 15, Down = 20, UpperRow = 4, CornerMargin = 40;
    private const float ChestSize = 0.62f, LightBehind = 60, LightLow = 11;

    /// <summary>From the middle of a row to the outer edge of its last prize, in units of the chests' camera.</summary>
    private const float HalfRow = 38;

    private readonly Button m_closeButton, m_skipButton, m_receiveButton;
    private readonly Node _items;
    private readonly FocusScope _focus;
    private readonly List<(Gacha2ChestController Chest, Gacha2DataItem Prize)> m_gachaItemList = [];
    private readonly List<Gacha2ItemFromChest> _shown = [];
    private Node? m_chestObjectRoot;
    private Camera? m_chestCamera;
    private int m_currentChest = -1;
    private State m_state;
    private float m_timer, m_screenRatio;
    private bool m_skip;
    private Action? m_resultEndCallback, m_resultReceiveCallback;

    private Gacha2ResultWindow(Node root)
    {
        root.GetOrAdd<Panel>();
        root.Add("Ground").Widget().Fill().Touch(); // nothing behind it can be touched
        _items = root.Add("Prizes");
        root.Corner(Pivot.Top, CornerMargin).Text("Title", Texts.GACHA2_RESULT, TextStyle.Title, Tone.Title);
        Flow buttons = root.Corner(Pivot.Bottom, CornerMargin).Row("Buttons", Sizes.BetweenButtons);
        m_skipButton = buttons.Button("SkipChests", Texts.GACHA2_SKIP, icon: "glyph_chevron-right");
        m_skipButton.OnClick.Add(SkipOpenChest);
        m_receiveButton = buttons.Button("ToPrizes", Texts.MES_INDEX_GACHA2_TITLE_TEMPSTORAGE, icon: "glyph_gift");
        // Read at the click, not here, so that callbacks set after the window was built are used.
        m_receiveButton.OnClick.Add(() => Finish(m_resultReceiveCallback));
        m_closeButton = buttons.Button("CloseResult", Texts.MES_INDEX_COMMON_CLOSE_STR, ButtonKind.Yes).Cancels();
        m_closeButton.OnClick.Add(() => Finish(m_resultEndCallback));
        _focus = root.GetOrAdd<FocusScope>();
    }

    public enum State
    {
        Init, WaitFirst, Open, WaitEnd
    }

    /// <summary>
    /// The divisor is negative, so a narrower screen gets a smaller size: 1.6666 and wider give 25,
    /// 1.5 about 22.5, 1.3333 gives 20. At a ratio of 0 the size would fall to about 0, which
    /// LeastRatio prevents.
    /// </summary>
    public static float OrthoSizeFor(float ratio) => BASE_ORTHO_SIZE
        + (BASE_ASPECT_RATIO - Math.Clamp(ratio, LeastRatio, BASE_ASPECT_RATIO)) / (BOTTOM_ASPECT_RATIO - BASE_ASPECT_RATIO) * (BASE_ORTHO_SIZE - BOTTOM_ORTHO_SIZE);

    public override bool CheckFocus() => _focus.IsTop;

    public void SetResultEndCallback(Action callback) => m_resultEndCallback = callback;

    public void SetResultReceiveCallback(Action callback) => m_resultReceiveCallback = callback;

    public void ChangeState(State state)
    {
        if (m_state == state)
        {
            return;
        }

        // Set before the switch, because OpenChest may call back into ChangeState at once: with no
        // chests at all, Open leads straight to WaitEnd.
        m_state = state;
        switch (state)
        {
            case State.WaitFirst:
                m_timer = START_WAIT;
                break;
            case State.Open:
                OpenChest();
                break;
            case State.WaitEnd:
                m_skipButton.SetShown(false);
                m_closeButton.SetShown(true);
                m_receiveButton.SetShown(true);
                _focus.First = m_closeButton.Node;
                break;
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new Gacha2ResultWindow(root)));

    protected override void Started()
    {
        m_closeButton.SetShown(false);
        m_receiveButton.SetShown(false);
        _focus.First = m_skipButton.Node;
        // Without a result the window stays in Init and has neither chests nor camera; the skip
        // button still leads to WaitEnd and so to the way out.
        if (Game.m_gacha2Result is not { } result)
        {
            return;
        }

        // Not a child of the window, so Destroyed has to remove it.
        m_chestObjectRoot = new Node("Gacha2Chests");
        m_chestCamera = new Node("Camera", m_chestObjectRoot) { LocalPosition = new(0, 30, -140) }.Add(new Camera
        {
            Ortho = true,
            Mask = 1u << Layer,
            Depth = MainCameraUtil.CAMERA_DEPTH_DISPLAY_CAMERA,
            Background = Tones.InkDeep,
            Mood = LightMood.Day,
            Near = 1,
            Far = 400,
        });
        m_chestCamera.Node.LookAt(m_chestObjectRoot.Position);
        BuiltIn.Load<Node>($"{Gacha2AnimeController.Folder}light")!.Copy(m_chestObjectRoot).LocalPosition = new(0, -LightLow, LightBehind);
        UpdateScreenRatio();
        for (int i = 0; i < result.m_itemList.Count; i++)
        {
            Gacha2DataItem prize = result.m_itemList[i];
            Vector2 place = PlaceOf(i, result.m_itemList.Count);
            Node chest = new($"Chest{i}", m_chestObjectRoot) { LocalPosition = new(place.X, place.Y, 0), LocalScale = new(ChestSize) };
            Gacha2ChestController control = chest.Add<Gacha2ChestController>();
            control.SetParam(Gacha2ChestController.GetChestTypeFromRareId(prize.rareIdBefore));
            control.UpdateChest();
            m_gachaItemList.Add((control, prize));
            Gacha2ItemFromChest.FetchPicture(prize, Game.m_myStatus.GetSexBit());
        }

        ChangeState(State.WaitFirst);
    }

    protected override void Frame()
    {
        UpdateScreenRatio();
        // In Open, a timer that has run out means that a chest is in motion and its event will
        // carry on; the timer is set again only once the chest has opened.
        if (m_timer <= 0 || m_state is not (State.WaitFirst or State.Open))
        {
            return;
        }

        m_timer -= FrameTime.Delta;
        if (m_timer <= 0 && m_state == State.WaitFirst)
        {
            ChangeState(State.Open);
        }
        else if (m_timer <= 0)
        {
            OpenChest();
        }
    }

    protected override void Destroyed() => Scene.Destroy(m_chestObjectRoot);

    /// <summary>In units of the chests' camera, from its middle. Ten stand in two rows; what is neither five nor ten shares the middle.</summary>
    private static Vector2 PlaceOf(int index, int count) => count switch
    {
        10 => new((index % InRow - InRow / 2) * Across, UpperRow - index / InRow * Down),
        InRow => new((index - InRow / 2) * Across, -Down / 4),
        _ => new(0, -Down / 4),
    };

    private Vector2 PlaceOnScreen(int index)
    {
        // OrthoSize is half the height the camera sees. With an active height of 1000 and a size
        // of 25 a unit is 20 long, so the chest at (-30, 4) gets its prize at (-600, 180), 5 units
        // above it.
        float perUnit = UiRoot.Current!.ActiveHeight / (2 * m_chestCamera!.OrthoSize);
        return (PlaceOf(index, m_gachaItemList.Count) + new Vector2(0, Across / 3)) * perUnit;
    }

    private void UpdateScreenRatio()
    {
        float ratio = Math.Max(LeastRatio, (float)Screen.Width / Screen.Height);
        if (ratio != m_screenRatio && m_chestCamera is { } camera)
        {
            m_screenRatio = ratio;
            float halfWidth = Game.m_gacha2Result!.m_itemList.Count > 1 ? HalfRow : 0;
            // The camera sees size times ratio to each side, so 38 / ratio is the least that holds
            // a row. At 4:3 this gives 28.5 against 20, and the row decides; at 16:9 it gives 21.4
            // against 25.
            camera.OrthoSize = Math.Max(OrthoSizeFor(ratio), halfWidth / ratio);
            foreach ((int i, Gacha2ItemFromChest item) in _shown.Index())
            {
                // Prizes are added in the order of the chests, so the index in _shown is also that
                // of the chest.
                item.Place = PlaceOnScreen(i);
            }
        }
    }

    private void OpenChest()
    {
        if (m_skip)
        {
            return;
        }

        // A chest counts as opened only from the event in its motion, so one that has just been
        // upgraded is found again and now opens. -1 means that none is left.
        m_currentChest = m_gachaItemList.FindIndex(static one => !one.Chest.IsOpened);
        if (m_currentChest < 0)
        {
            ChangeState(State.WaitEnd);
            return;
        }

        (Gacha2ChestController chest, Gacha2DataItem prize) = m_gachaItemList[m_currentChest];
        if (NeedsUpgrade(chest, prize))
        {
            chest.UpgradeTo(Gacha2ChestController.GetChestTypeFromRareId(prize.rareIdAfter), CB_UpgradeChest, immediate: false);
        }
        else
        {
            chest.Open(CB_OpenChest);
        }
    }

    /// <summary>
    /// The second condition ends the round of upgrading and opening: after UpgradeTo the chest
    /// already is of the final kind. Two rarities that map to the same kind need no upgrade.
    /// </summary>
    private static bool NeedsUpgrade(Gacha2ChestController chest, Gacha2DataItem prize) =>
        prize.rareIdAfter != prize.rareIdBefore && chest.CurrentChestType != Gacha2ChestController.GetChestTypeFromRareId(prize.rareIdAfter);

    private void CB_UpgradeChest() => OpenChest();

    private void CB_OpenChest()
    {
        if (!m_skip)
        {
            ShowPrize(m_currentChest);
            m_timer = OPEN_INTERVAL;
        }
    }

    private void SkipOpenChest()
    {
        // Set before ShowPrize, which then leaves out the growth and each sound but the first.
        // Motions still running may call back later, and find it set.
        m_skip = true;
        _shown.ForEach(static item => item.Destroy());
        _shown.Clear();
        for (int i = 0; i < m_gachaItemList.Count; i++)
        {
            (Gacha2ChestController chest, Gacha2DataItem prize) = m_gachaItemList[i];
            if (NeedsUpgrade(chest, prize))
            {
                chest.UpgradeTo(Gacha2ChestController.GetChestTypeFromRareId(prize.rareIdAfter), callback: null, immediate: true);
            }

            // Comes after the upgrade, which makes the chest's model visible again.
            chest.HideChest();
            ShowPrize(i);
        }

        ChangeState(State.WaitEnd);
    }

    private void ShowPrize(int index)
    {
        Gacha2DataItem prize = m_gachaItemList[index].Prize;
        _shown.Add(new(_items, PlaceOnScreen(index), prize, Game.m_myStatus.GetSexBit(), isAlone: m_gachaItemList.Count == 1, m_skip));
        if (!m_skip || index == 0)
        {
            Sounds.PlaySE(prize.rareIdAfter == Gacha2RareId.Normal ? PlaySE_ID.GachaGetNormal : PlaySE_ID.GachaGetRare);
        }
    }

    /// <summary>A double click ends it once.</summary>
    private void Finish(Action? callback)
    {
        (m_resultEndCallback, m_resultReceiveCallback) = (null, null);
        // Both fields are empty by now, so after one button the other does nothing either.
        callback?.Invoke();
    }
}
