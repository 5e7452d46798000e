using System.Runtime.CompilerServices;
using static orv.DisplayKeyCode;

namespace yxMobile;

/// <summary>The screen on which a character is made: one step at a time beside the preview. Every tap goes to its <see cref="listener"/>.</summary>
public sealed partial class CharaMakeControl : BaseFrameBehaviour, CharaMakeItemClickListener
{
    public const string Path = "CharaSel/CharaMake";

    /// <summary>Kinds of clicks that follow those of <see cref="CharaMakeTop.ClickType"/>.</summary>
    public const int ClickNext = 3, ClickReturn = 4;

    /// <summary>The message that describes the first class; the others follow in the menu's order.</summary>
    public const int FirstClassDescription = 117;

    private const int Width = 480, Height = 584, FadeDepth = 20;

    private readonly CharaMakeHeader m_charaMakeHeader;
    private readonly CharaMakeTop m_charaMakeTop;
    private readonly CharaMakeSexSelect m_charaMakeSexSelect;
    private readonly CharaMakeFaceSelect m_charaMakeFaceSelect;
    private readonly CharaMakeHairSelect m_charaMakeHairSelect;
    private readonly CharaMakeClassSelect m_charaMakeClassSelect;
    private readonly CharaMakeInputName m_charaMakeInputName;
    private readonly CharaMakeResult m_charaMakeResult;
    private readonly Flow _window, _waiting;
    private readonly Label _title, m_wiatMsgLabel, m_infoMsgObj;
    private readonly Button _next, _return, _start, m_randomButton, m_optionObj;
    private readonly FrontMask m_maskObj;
    private readonly Widget m_fadeSprite;
    private readonly FocusScope _focus;
    private readonly MultiKeyInput _keys = new();

    private CharaMakeControl(Node root)
    {
        root.Panel().Fill();
        (m_charaView, m_charaViewRender, _shore) = BuildPreview(root);
        m_animtionObj = root.Add("Sparks", SparksX).Add<DepartureSparks>();

        Flow side = root.Corner(Pivot.TopLeft, Sizes.ScreenEdgePage);
        m_charaMakeHeader = new(side, this);
        _window = side.Column("Window").On(Ground.Ink).Wide(Width).High(Height);
        _title = _window.Text("Title", style: TextStyle.Title);
        _window.Divider();
        Flow pages = _window.Pile("Pages").Grow();
        m_charaMakeTop = new(pages);
        m_charaMakeSexSelect = new(pages, OnClickNext);
        m_charaMakeFaceSelect = new(pages, OnClickNext);
        m_charaMakeHairSelect = new(pages, OnClickNext);
        m_charaMakeClassSelect = new(pages, OnClickNext);
        m_charaMakeInputName = new(pages, OnClickInputName);
        m_charaMakeResult = new(pages);
        m_infoMsgObj = _window.Paragraph("Info", Texts.MAKE_TURN_HINT, TextStyle.Small, Tone.Second);
        m_randomButton = _window.Row("RandomRow").Button("Random", Texts.MAKE_RANDOM, icon: "glyph_auto-fix").Grow();
        Flow footer = _window.Row("Footer", Sizes.BetweenButtons);
        _return = footer.Button("Back", Texts.HINT_BACK, icon: "glyph_chevron-left").Cancels().Grow();
        _next = footer.Button("Next", Texts.MAKE_NEXT, ButtonKind.Yes).Grow();
        _start = footer.Button("Next", Texts.MAKE_START, ButtonKind.Yes, "glyph_play").Grow();
        m_optionObj = root.Corner(Pivot.TopRight, Sizes.ScreenEdgePage).IconButton("Option", "glyph_cog");

        _waiting = root.Corner(Pivot.Bottom, Sizes.Row).Row("Waiting").On(Ground.Plate);
        _waiting.Put(_waiting.Node.Waiting(depth: _waiting.Depth));
        m_wiatMsgLabel = _waiting.Text("Message", style: TextStyle.Button);
        m_maskObj = new(root);
        m_fadeSprite = root.Add("Fade").Panel(FadeDepth).Fill().Node.Add("Black").Add(new Box { Colour = Colour.Clear });
        _focus = root.Add<FocusScope>();

        _return.OnClick.Add(OnClickReturn);
        _next.OnClick.Add(OnClickNext);
        _start.OnClick.Add(OnClickStart);
        m_randomButton.OnClick.Add(OnClickRandom);
        m_optionObj.OnClick.Add(OnClickOption);
        root.OnKey(this, OnClickOption, PAD_EX1);
        root.OnKey(this, Surprise, PAD_WEST);
        root.OnKey(this, SecondAction, PAD_NORTH);
        setWaitMessage(null);
        setJobInfo(Texts.MES_INDEX_CHARASEL_MENU_DATA_KIND_CLASS_FIGHTER);
    }

    public enum DispMode
    {
        Top, Sex, Hair, Face, Class, Name, Result, Wait, Nop
    }

    /// <summary>Null in a picture of the screen alone.</summary>
    public CharaMakeClickListener? listener { get; set; }

    public static bool IsEnabledOption(CCharaMakeWindow.Mode mode) =>
        mode is not (CCharaMakeWindow.Mode.Exit or CCharaMakeWindow.Mode.StartWait or CCharaMakeWindow.Mode.GameStartAnim);

    public override bool CheckFocus() => _focus.IsTop && m_mode < DispMode.Wait && !IsDialogOpen() && !Game.isImeOn();

    public void initialize()
    {
        m_charaMakeTop.OnClickCallback = m_charaMakeSexSelect.OnClickCallback = type => listener?.OnClick((int)type);
        m_charaMakeClassSelect.OnClickCallback = type => listener?.OnClickJob((int)type);
        m_charaMakeHeader.OnClickCallback = type => listener?.OnClickHeader((int)type);
        m_charaMakeClassSelect.m_exchangeDressButton.OnClick.Set(OnClickExchangeDressup);
    }

    /// <summary>At once, so that the next screen finds the world's cameras as they were.</summary>
    public void Close()
    {
        CloseDialog();
        Node.Active = false;
        Scene.Destroy(Node);
    }

    public void OnClickNext() => listener?.OnClick(ClickNext);

    public void OnClickReturn() => listener?.OnClick(ClickReturn);

    public void OnClickInputName() => listener?.OnClickInputName();

    public void OnClickRandom() => listener?.OnClickRandom();

    public void OnClickExchangeDressup() => listener?.OnClickExchangeDressup();

    public void OnClickItem(int mode, int index) => listener?.OnClickItem(mode, index);

    [Spare]
    public void DebugGameStartAnimation() => listener?.OnClickDebugAnimation();

    /// <summary>For developers: the animation of the sparks alone.</summary>
    [Spare]
    public void debugAnimtion()
    {
        if (m_mode is not (DispMode.Top or DispMode.Sex or DispMode.Nop) && !isParticleAnim())
        {
            particleAnimStart();
        }
    }

    public void OnClickStart()
    {
        Game.joyconInfo?.Hide(JOYCON_GROUP_ID);
        listener?.OnClickStart();
    }

    public void OnClickOption()
    {
        if (Game is not { m_OpWindow2: var options } || !IsEnabledOption(Game.m_charaMakeWindow.mode))
        {
            return;
        }
        Game.joyconInfo?.Hide(JOYCON_GROUP_ID);
        options.m_isGameMain = false;
        m_maskObj.Show(options.openLayer(0));
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new CharaMakeControl(root)));

    protected override void Started()
    {
        m_fadeSprite.AnchorTo(ZQUITools.FindUIRoot(false), 0, 0, 1, 1);
        if (m_mode == DispMode.Nop)
        {
            ShowStep(m_mode);
        }
    }

    protected override void Frame()
    {
        if (m_resoTimer >= 0 && (m_resoTimer += FrameTime.RealDelta) >= RelayoutDelay)
        {
            m_resoTimer = -1;
            ShowStep(m_mode);
        }
        if (m_maskObj.IsShown && Game.m_OpWindow2 is { } options && !(options.isOpenLayer() && options.keyEventProceed(_keys)))
        {
            options.closeLayer();
            m_maskObj.Show(false);
            ShowGuide(m_mode);
        }
        FollowPreview();
        FollowFade();
    }

    protected override void TurnedOff() => ScreenKeys.EndGuide(JOYCON_GROUP_ID);

    /// <summary>The pad's button for "random" means what the step offers.</summary>
    private void Surprise()
    {
        if (m_randomButton.Node.ActiveInScene)
        {
            OnClickRandom();
        }
        else
        {
            (m_mode switch { DispMode.Face => faceRandomCallback, DispMode.Hair => hairRandomCallback, _ => null })?.Invoke();
        }
    }

    private void SecondAction()
    {
        if (m_mode == DispMode.Name)
        {
            OnClickInputName();
        }
        else if (m_mode == DispMode.Class)
        {
            OnClickExchangeDressup();
        }
    }
}
