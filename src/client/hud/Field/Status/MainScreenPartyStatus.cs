/*
 * Builds the row of one party member and offers setters for what it shows. Create adds a hidden
 * row and attaches the component, whose constructor lays out the face, texts, bars and buttons and
 * hooks up the effect, burst and buff controllers. After that the class reads no game state
 * itself: values are pushed in through its properties and methods. Set CharacterID before the bar
 * values of a new member, because a change of id empties both bars.
 */
namespace yxMobile;

/// <summary>The gauge of one other member of the party. <see cref="CMainUI"/> fills it.</summary>
public sealed class MainScreenPartyStatus : Behaviour
{
    private const int FaceSize = 48, BarsWidth = 132, HpHeight = 14, MpHeight = 10, MarkSize = 20;

    /// <summary>
    /// One key for each row, so the index given to Create must be 0 to 2; another one makes the
    /// constructor throw.
    /// </summary>
    private static readonly DisplayKeyCode[] s_buffKeys =
        [DisplayKeyCode.KEY_PARTY_MEMBER1_BUFF_INFO, DisplayKeyCode.KEY_PARTY_MEMBER2_BUFF_INFO, DisplayKeyCode.KEY_PARTY_MEMBER3_BUFF_INFO];

    private readonly Widget _root;
    private readonly ItemSlot _face;
    private readonly NameLabel _name;
    private readonly NumberLabel _level, _hate;
    private readonly Gauge _hp, _mp;
    private readonly Sprite _leader, _emotion;
    private readonly Button _body, _assist, _flashFrame;
    /// <summary>
    /// While set, writing false to active does not hide a row that is shown.
    /// </summary>
    private bool m_debugActive;

    private MainScreenPartyStatus(Flow row, int index, BuffStatusWidget buffList)
    {
        _root = row.Widget;
        Flow body = row.Row("Body", Sizes.Small);
        _body = body.Clickable().InField();
        _flashFrame = SkillTargetController.Marker(body.Widget, "FlashFrame");
        _face = body.Slot("Face", FaceSize);
        _level = new(_face.Pinned(Pivot.BottomRight).Text("Level", style: TextStyle.Tiny, tone: Tone.Title));
        targetEffect = TargetEffectController.On(_face);

        Flow bars = body.Column("Bars", gap: 1).Wide(BarsWidth), head = bars.Row("Head", gap: 2);
        _name = new(head.Text("Name", style: TextStyle.Small).Grow());
        _emotion = head.Icon("Emotion", "sign_hated", MarkSize);
        _hate = new(head.Text("Hate", style: TextStyle.Tiny, tone: Tone.Bad));
        _leader = head.Icon("Leader", "sign_leader", MarkSize);
        _hp = bars.Gauge("Hp", Tones.Gauges.Hp, HpHeight);
        _mp = bars.Gauge("Mp", Tones.Gauges.Mp, MpHeight);
        // The controller receives this object while its constructor is still running: targetEffect
        // is set by now, BuffBadge is not.
        BurstMarkController.Create(bars, this);

        _assist = row.IconButton("Assist", "glyph_crosshairs-gps", size: Sizes.SmallButton).InField();
        _assist.SetShown(false);
        // The badge has to exist before BuffController is created below, which takes it as an
        // argument.
        BuffBadge = _face.PadBadge(s_buffKeys[index], Pivot.TopLeft);
        BuffBadge.Node.Active = false;
        BuffController.CreateForMember(row, this, buffList, BuffBadge);
    }

    public int CharacterID
    {
        get;
        set
        {
            // Writing the same id again leaves the bars alone. The id starts at -1, so the first
            // real member also passes through the reset.
            if (field != value)
            {
                field = value;
                _hp.Set(0); // the bars of another member fill up; they show no loss
                _mp.Set(0);
            }
        }
    } = -1;

    public TargetEffectController targetEffect { get; }

    /// <summary>The pad's button that lists this member's buffs.</summary>
    public GPadBtnBadge BuffBadge { get; }

    public int Level
    {
        set => _level.Show(value);
    }

    /// <summary>How many enemies are after the member.</summary>
    public int RefTargetNum
    {
        set
        {
            _hate.Show(value);
            // The mark and the number go together: both are hidden at 0 and shown from 1 enemy on.
            _emotion.Node.Active = _hate.Label.Node.Active = value >= 1;
        }
    }

    public string DisplayName
    {
        set => _name.Text = value;
    }

    public float Alpha
    {
        set => _root.Alpha = value;
    }

    public bool active
    {
        // The && binds before the ||. With value false and debug on, a shown row stays shown and a
        // hidden one stays hidden.
        set => Node.Active = value || m_debugActive && Node.Active;
    }

    /// <summary>Shows the gauge, and keeps it shown, without a member.</summary>
    public bool debugActive
    {
        // Writing false also hides the row at once, until active is next set to true.
        set => Node.Active = m_debugActive = value;
    }

    public static MainScreenPartyStatus Create(Flow place, int index, BuffStatusWidget buffList)
    {
        Flow row = place.Row($"Member{index}", Sizes.Small);
        row.SetShown(false);
        return row.Node.Add(new MainScreenPartyStatus(row, index, buffList));
    }

    public void SetLeaderMark(bool shown) => _leader.SetShown(shown);

    public void SetAssistButton(bool shown) => _assist.SetShown(shown);

    public void SetJobMark(int jobClass) => _face.Show(MainScreen.GetJobClassSpriteName(jobClass));

    public void SetFlashFrame(bool shown) => _flashFrame.Node.Active = shown;

    /// <summary>Runs when the player selects this member.</summary>
    public void SetPartyMemeberSelectedAction(Action callback)
    {
        _body.OnClick.Set(callback);
        // The frame is a button of its own on the body, so it gets the same action and a press on
        // either one selects the member.
        _flashFrame.OnClick.Set(callback);
    }

    public void SetAssistButtonAction(Action callback) => _assist.OnClick.Set(callback);

    public void SetSubTargetFocus() => SkillTargetController.GivePadFocus(_flashFrame);

    public void UpdateHpBar(int current, int max)
    {
        const float Low = 0.3f;
        _hp.Value = FieldControls.Share(current, max);
        // The share is read back from the gauge, so it must be set first. Exactly 0.3 keeps the
        // normal colour; 0.29 takes the low one.
        _hp.Fill.Colour = _hp.Value < Low ? Tones.Gauges.HpLow : Tones.Gauges.Hp;
    }

    public void UpdateMpBar(int current, int max) => _mp.Value = FieldControls.Share(current, max);
}
