using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Tells something in pages. A tap or KEY_SELECT turns the page, and closes it after the last.</summary>
public sealed class CommonMessageDialog : BaseFrameBehaviour
{
    public const string Path = "prefabs/orvLUMO/Dialog/CommonMessage";

    private const int FromFoot = 28, ItemSize = 128;

    private static readonly int[] s_widths = [480, 620, 760];

    private static readonly MultiKeyInput s_keys = new();

    private readonly List<Action> _finished = [];
    private string[] _pages = [""];
    private Sprite? _icon;
    private Node? _hint;
    private int _page;
    private bool _closing, _isAtFoot;

    public required DialogFrame Paper { get; init; }

    public string message { get; private set; } = "";

    /// <summary>False: taps do nothing.</summary>
    public bool enableClick { private get; set; } = true;

    public bool enableScreenMask
    {
        get => Node.Child("Dimmer")!.Active;
        set => Node.Child("Dimmer")!.Active = value;
    }

    public static CommonMessageDialog CreateWindow(int addDepth = 0, Node? parent = null)
    {
        Template template = Template.Find(Path)!;
        return (ZQUITools.OpenPrefab(parent, template, false, true, addDepth) ?? template.Copy()).Get<CommonMessageDialog>()!;
    }

    /// <summary>Says something over a window, which goes on when the player has read it.</summary>
    /// <param name="popups">Holds the dialogs of that window.</param>
    public static void Tell(Node popups, string message)
    {
        CommonMessageDialog notice = CreateWindow(Sizes.WindowDepth, popups);
        notice.enableScreenMask = true;
        notice.SetMessage(message);
    }

    public override bool CheckFocus() => !_closing && IsOn && Paper.Focus.IsTop;

    public void SetFrameType(FrameType frame) => Paper.Width = s_widths[(int)frame];

    public void SetMessage(string message)
    {
        this.message = message;
        _pages = Array.ConvertAll(message.Split("@p"), FormatTextCodeToUICode.ConvertToUICode);
        Show(0);
    }

    /// <param name="iconType">Number of an icon.</param>
    public void SetIcon(int iconType, int x, int y)
    {
        _icon ??= Paper.Node.Add("Icon").Sprite("", 4);
        _icon.SpriteName = GuiImage.getItemIconSpriteName(iconType);
        _icon.At(x, y, Sizes.Slot * 3 / 4, Sizes.Slot * 3 / 4);
    }

    /// <summary>What the player has now, large in a slot below the message.</summary>
    public void ShowItem(ItemDataSet item)
    {
        Paper.MiddleHeight = ItemSize + 2 * Sizes.Wide;
        ItemSlot slot = Paper.Middle.Slot("Item", 0, 0, ItemSize);
        DownloadItemIcon.On(slot).SetItemSrcId(item.nItemSrcId, Game.m_myStatus.GetSexBit(), item.nEquipLimitSexBit,
            DrawItemUtility.getItemIconNo(Game, item, forceUseBaseItemSrcId: false, isThumbnail: true), item.getUgcResourceName());
        EquipThumbnail.ShowRarity(slot, item.rareNameId);
        Place();
    }

    /// <summary>How to go on, at the paper's foot.</summary>
    public void ShowHint(bool shown = true)
    {
        if (_hint is null)
        {
            string hint = RawInput.UsesPad ? GPadBtnBadge.ReplaceString(Texts.GUIDE_GO_ON_PAD) : Texts.GUIDE_GO_ON;
            _hint = Paper.Middle.Text("GoOn", hint, TextStyle.Small, Tones.OnPaper.Second).Node;
            Paper.MiddleHeight = Math.Max(Paper.MiddleHeight, Sizes.Small);
            Place();
        }
        _hint.Active = shown;
    }

    /// <summary>Leaves the view free: at the foot of the screen, without a shade. A tap anywhere turns the page.</summary>
    public void StandAtFoot()
    {
        _isAtFoot = true;
        Node.Child("Dimmer")!.Get<Shade>()!.Enabled = false;
        AddMaskClickedAction(Tapped);
        Place();
    }

    /// <summary>A tap outside the frame.</summary>
    public void AddMaskClickedAction(Action action) => Node.Child("Dimmer")!.Get<Widget>()!.Click(action);

    /// <summary>After it is gone.</summary>
    public void AddFinishAction(Action action) => _finished.Add(action);

    /// <returns>False at the end.</returns>
    public bool NextPage()
    {
        if (_page + 1 >= _pages.Length)
        {
            return false;
        }
        Show(_page + 1);
        return true;
    }

    /// <returns>False once it is closing.</returns>
    public bool KeyInput(MultiKeyInput keyInput)
    {
        if (CheckFocus() && keyInput.oneCheckKey(DisplayKeyCode.KEY_SELECT))
        {
            GoOn();
        }
        return !_closing;
    }

    public void Close()
    {
        if (_closing)
        {
            return;
        }
        _closing = true;
        Node.Name += " (closing)"; // who opens the next one in this frame must not find this
        Paper.Focus.Enabled = false;
        Paper.Node.Get<WindowMotion>()!.Close(() =>
        {
            Scene.Destroy(Node);
            _finished.ForEach(static a => a());
        });
    }

    /// <summary>What a tap can do, keys can do too, also for an owner who passes none. The way back goes on as well: there is nothing else to press.</summary>
    protected override void Frame()
    {
        if (enableClick && KeyInput(s_keys) && CheckFocus() && s_keys.oneCheckBack())
        {
            GoOn();
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        DialogFrame paper = root.Question("glyph_message-text", ButtonKind.Plain);
        CommonMessageDialog dialog = root.Add(new CommonMessageDialog { Paper = paper });
        paper.Node.Add(new Listener { OnClick = dialog.Tapped });
    });

    private void Tapped()
    {
        if (enableClick && CheckFocus())
        {
            GoOn();
        }
    }

    private void GoOn()
    {
        if (!NextPage())
        {
            Close();
        }
    }

    private void Show(int page)
    {
        _page = page;
        Paper.Say(_pages[page]);
        Place();
    }

    /// <summary>After a change of its height.</summary>
    private void Place()
    {
        _hint?.LocalPosition = new(0, -Paper.MiddleHeight / 2f - Sizes.Base, 0);
        if (_isAtFoot)
        {
            float height = Paper.Node.Get<Widget>()!.Height;
            Paper.Node.Get<WindowMotion>()!.Home = new(0, FromFoot + (height - UiRoot.ScreenSize.Y) / 2, 0);
        }
    }

    public enum FrameType
    {
        window_diag0200_1, window_diag0300, window_diag0400
    }
}
