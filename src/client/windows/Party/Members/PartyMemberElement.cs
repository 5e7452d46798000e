/*
 * Shows one place of a party, either as a member's card or as the sign of a free place. Create
 * builds the card, and the owner then fills it with SetPlayerData and SetCharaView or empties it
 * with SetEmptyInfo. Frame moves the model on, refreshes the names and lets name and place take
 * turns. SetPlayerData shares m_isByeBye with the model's half of the class: it raises the flag
 * when the member gets ready, and AdvanceModel lowers it after the wave. A click passes
 * CharacterId on to onClickMemberCallback.
 */
namespace yxMobile;

/// <summary>One place of a party: the member with names, values and model, or a free place.</summary>
public sealed partial class PartyMemberElement : BaseFrameBehaviour
{
    /// <summary>Seconds for which name and place show in turn; the second is that of the change.</summary>
    private const float m_nameFrameChangeInterval = 3, Fading = 0.3f;

    /// <summary>From this width on the values have two columns.</summary>
    private const int Wide = 450;

    private const int MarkSize = 22, FreeGlyph = 56, NameHeight = 30;

    private readonly Flow _info, _recruiting, _names, _place;
    private readonly Button _button;
    private readonly NameLabel _name;
    private readonly Label _nameId, _class, _level, _placeText, _hp, _mp, _attack, _defence, _magicAttack;
    private readonly Sprite _leader, _ready, _warpEnabled, _warpDisabled, _warped;
    private readonly bool _showsWarp;

    private string m_charaName = "", m_charaNameId = "", m_platformViewId = "";
    private float m_changeFrameTime;

    /// <summary>The place shows, not the name.</summary>
    private bool _showsPlace;

    private PartyMemberElement(Flow card, int width, int height, bool showsWarp)
    {
        _showsWarp = showsWarp;
        _button = card.Clickable();
        // Both pages lie on top of each other in this pile, and ShowInfo keeps just one of them
        // visible.
        Flow pages = card.Pile("Pages").Grow();
        _info = pages.Row("Info", Sizes.Wide).Grow();
        // Sets _preview, which SetCharaView needs later. The height leaves out Sizes.Small twice,
        // the amount Create pads the card with.
        CreateStage(_info, height - 2 * Sizes.Small);
        Flow facts = _info.Column("Facts", Sizes.Small).Grow().Aligned(Pivot.Left);

        Flow head = facts.Row("Head", Sizes.Hair);
        _level = head.Text("Level", style: TextStyle.Strong with { Weight = 900 }, tone: Tone.Title);
        _class = head.Text("Class", tone: Tone.Second).Grow();
        _leader = Mark("Leader", "glyph_crown", Tone.Title);
        _ready = Mark("Ready", "glyph_check", Tone.Good);
        _warpEnabled = Mark("WarpEnabled", "glyph_flash", Tone.Link);
        _warpDisabled = Mark("WarpDisabled", "glyph_walk", Tone.Second);
        _warped = Mark("Warped", "glyph_flag", Tone.Good);

        Flow lines = facts.Pile("Lines").High(NameHeight).Grow();
        _names = lines.Row("Names", Sizes.Small).Grow();
        _name = new(_names.Text("Name", style: TextStyle.Title));
        _nameId = _names.Text("NameId", style: TextStyle.Small, tone: Tone.Second);
        _place = lines.Row("Place").Grow();
        _placeText = _place.Text("Text", style: TextStyle.Small).Grow();
        _class.Overflow = _placeText.Overflow = Overflow.Shrink;
        _nameId.UseCodes = _placeText.UseCodes = false;
        _place.Widget.Alpha = 0;
        facts.Line();

        // A card of 544 gets two columns of values and one of 382 a single column, there without a
        // gap between the lines.
        bool isWide = width > Wide;
        Flow values = facts.Grid(isWide ? 2 : 1, "Values", Sizes.Small);
        values.Gap = new(Sizes.Group, isWide ? Sizes.Hair : 0);
        _hp = Value("Hp", Texts.MES_INDEX_COMMON_STATUS_HP);
        _mp = Value("Mp", Texts.MES_INDEX_COMMON_STATUS_MP);
        _attack = Value("Attack", Texts.MES_INDEX_REINFORCE_PARAM_ATK);
        _defence = Value("Defence", Texts.MES_INDEX_REINFORCE_PARAM_DEF);
        _magicAttack = Value("MagicAttack", Texts.PARTY_MAGIC_ATTACK);

        _recruiting = pages.Column("Recruiting").Holding(Pivot.Centre).Grow();
        _recruiting.Glyph("Sign", "glyph_account-plus", Tone.Disabled, FreeGlyph).Aligned(Pivot.Centre);
        _recruiting.Text("Text", Texts.PARTY_FREE_PLACE, tone: Tone.Second).Aligned(Pivot.Centre);

        Sprite Mark(string name, string glyph, Tone tone) => head.Glyph(name, glyph, tone, MarkSize);
        Label Value(string name, string caption) => values.Row($"{name}Line").Wide(ValueWidth).Value(name, caption);
    }

    /// <summary>Gets the character's id.</summary>
    public event Action<int>? onClickMemberCallback;

    public int CharacterId { get; private set; }

    public void SetPlayerData(PartyMemberCard member)
    {
        ShowInfo(true);
        (CharacterId, m_charaName, m_charaNameId, m_platformViewId) = (member.CharacterId, member.Name, member.NameId, member.PlatformViewId);
        ShowNames();
        _class.Text = member.ClassName;
        _level.Text = $"Lv{member.Level}";
        _placeText.Text = member.Place;
        SetNumber(_hp, member.Hp);
        SetNumber(_mp, member.Mp);
        SetNumber(_attack, member.Attack);
        SetNumber(_defence, member.Defence);
        SetNumber(_magicAttack, member.MagicAttack);
        _leader.SetShown(member.IsLeader);
        // Has to be read before the mark is set below, because the mark itself remembers the last
        // state. A member who stays ready does not wave again with each update.
        bool getsReady = member.IsReady && !_ready.Node.Active;
        _ready.SetShown(member.IsReady);
        // With _showsWarp one of the three marks shows: flash for a member who can warp, flag for
        // one who has done so, walk for one who cannot, whatever IsWarped says. Without it all
        // three are hidden.
        _warpEnabled.SetShown(_showsWarp && member is { EnablesWarp: true, IsWarped: false });
        _warped.SetShown(_showsWarp && member is { EnablesWarp: true, IsWarped: true });
        _warpDisabled.SetShown(_showsWarp && !member.EnablesWarp);
        if (getsReady)
        {
            m_isByeBye = true;
            ZQUITools.AddOpenDialogScaleTween(_ready.Node);
        }
    }

    public void SetEmptyInfo()
    {
        // OnClickMember checks the id before it tells anyone. The model is not released here, so
        // SetCharaView can still compare the next member with it.
        CharacterId = 0;
        m_isByeBye = false;
        ShowInfo(false);
    }

    internal static PartyMemberElement Create(Flow grid, string name, int width, int height, bool showsWarp)
    {
        Flow card = grid.Row(name).On(Ground.Row).Padded(Sizes.Base, Sizes.Small).Wide(width).High(height);
        PartyMemberElement element = card.Node.Add(new PartyMemberElement(card, width, height, showsWarp));
        element._button.OnClick.Add(element, element.OnClickMember);
        return element;
    }

    protected override void Frame()
    {
        AdvanceModel();
        ShowNames();
        m_changeFrameTime += FrameTime.RealDelta;
        if (m_changeFrameTime >= m_nameFrameChangeInterval && _placeText.Text.Length > 0)
        {
            // Keeps what runs over, so the rhythm does not drift: 3.02 goes on from 0.02. While
            // the place is empty the time keeps growing, and from 6 on it restarts at 0 instead of
            // causing several changes in a row.
            m_changeFrameTime = m_changeFrameTime < 2 * m_nameFrameChangeInterval ? m_changeFrameTime - m_nameFrameChangeInterval : 0;
            ChangeNameFrameState(!_showsPlace);
        }
    }

    protected override void Destroyed() => ReleaseViewModel();

    /// <summary>
    /// Groups the digits by the current culture, such as 12,345 in English. The final 0 in the
    /// format makes zero show as "0" and not as nothing.
    /// </summary>
    private static void SetNumber(Label label, int number) => label.Text = number.ToString("#,0", null);

    private void OnClickMember()
    {
        if (ORVMobileTypes.IsValidCharacterId(CharacterId))
        {
            onClickMemberCallback?.Invoke(CharacterId);
        }
    }

    private void ShowInfo(bool shown)
    {
        _info.SetShown(shown);
        _recruiting.SetShown(!shown);
        _button.IsEnabled = shown;
    }

    /// <summary>The player may have chosen other names meanwhile.</summary>
    private void ShowNames()
    {
        string name = NameLabel.OrViewId(m_charaName, m_platformViewId);
        _name.Text = name;
        // When OrViewId hands back the platform id's own string, the name id beside it is left
        // out. The length check keeps the name id if the platform id is empty.
        _nameId.Text = ReferenceEquals(name, m_platformViewId) && m_platformViewId.Length > 0 ? "" : m_charaNameId;
    }

    private void ChangeNameFrameState(bool showsPlace)
    {
        _showsPlace = showsPlace;
        (Flow leaves, Flow comes) = showsPlace ? (_names, _place) : (_place, _names);
        // One leaves within 0.3 seconds and the other starts only then, so the two texts never
        // overlap in the same spot and the change takes 0.6 seconds.
        FadeTween.Begin(leaves.Node, Fading, 0);
        FadeTween.Begin(comes.Node, Fading, 1).Delay = Fading;
    }
}
