using static yxMobile.PlayerDataSet;

namespace yxMobile;

/// <summary>The panel beside the chart: the class, the points, the buttons, and a frame that slides in with what the values come to.</summary>
public sealed class StatAllocationSubControl : Behaviour
{
    private const int PanelX = 470, RowHeight = 27, ValueWidth = 62, GainWidth = 72; // "+100,000" fits
    private const int FrameX = 464, FrameY = 82, FrameWidth = 316;
    private const int PointsY = -150, ExplainY = -322, ChartY = 22, Depth = 3;
    private const float SlideTime = 0.25f;

    private static readonly Vector3 s_to = new(FrameX, FrameY, 0), s_from = new(FrameX + 400, FrameY, 0);

    private readonly Row[] _rows = new Row[Enum.GetValues<DIsplayStatusId>().Length];
    private readonly Sprite m_charaJobIcon;
    private readonly Label m_charaJobName, m_charaJobLevel, m_labelLeftPoint, m_labelExplain;
    private readonly Node m_infoAbilityFrame;
    private readonly MoveTween m_tweenInfoAbilityFrame;

    // Whether the frame is open, will be after its move, and moves
    private bool m_isOpenInfoAbility, m_isOpenInfoAbilityNext, m_playingInfoAbility;

    private StatAllocationSubControl(Node node, StatAllocationControl owner)
    {
        m_objBaseRadarChart = node.Add("BaseRadarChart", 0, ChartY);
        Flow job = node.Parent!.Corner(Pivot.TopLeft).Row("Job", Sizes.Base).On(Ground.Plate).Padded(Sizes.Wide, Sizes.Small).Holding(Pivot.Left);
        m_charaJobIcon = job.Icon("Icon");
        m_charaJobName = job.Text("Name", style: TextStyle.Title, tone: Tone.Title);
        m_charaJobLevel = job.Text("Level", style: TextStyle.Button);

        m_infoAbilityFrame = node.Add("InfoAbility");
        Flow frame = Flow.ColumnOn(m_infoAbilityFrame, "Frame", Sizes.Hair / 2).On(Ground.Paper).Wide(FrameWidth);
        foreach (DIsplayStatusId id in Enum.GetValues<DIsplayStatusId>())
        {
            Flow row = frame.Row($"{id}", Sizes.Small).High(RowHeight).Holding(Pivot.Left);
            Label name = row.Text("Name", NameOf(id)).Grow();
            Label value = row.Text("Value", style: TextStyle.Strong with { Weight = 900 }).Wide(ValueWidth).Aligned(Pivot.Right);
            _rows[(int)id] = new(name, value, row.Text("Gain", tone: Tone.Good).Wide(GainWidth).Aligned(Pivot.Right));
        }
        m_tweenInfoAbilityFrame = m_infoAbilityFrame.Add(new MoveTween { From = s_from, To = s_to, Duration = SlideTime, Curve = Times.EaseOut });
        m_tweenInfoAbilityFrame.Enabled = false;
        m_btnOpenInfoAbility = node.IconButton("OpenInfoAbility", "glyph_chevron-left", ButtonKind.Plain, PanelX + 130, PointsY - 4, owner.OnClickOpenInfoAbility);
        m_btnCloseInfoAbility = node.IconButton("CloseInfoAbility", "glyph_chevron-right", ButtonKind.Plain, PanelX + 130, PointsY - 4, owner.OnClickCloseInfoAbility);

        node.Text("LeftName", Texts.STATPOINTS_LEFT, TextStyle.Strong, Tones.OnInk.Second, PanelX - 150, PointsY, Pivot.Left, Depth);
        m_labelLeftPoint = node.Text("LeftPoint", "", TextStyle.Number, Tones.OnInk.Title, PanelX + 90, PointsY, Pivot.Right, Depth);
        m_labelExplain = node.Text("Explain", "", TextStyle.Strong, Tones.OnInk.Main, 0, ExplainY, Pivot.Centre, Depth);
        m_infoAbilityFrame.Add(new StatAllocationDepth { depthId = StatAllocationTutorial.STEP_60 });
        m_labelLeftPoint.Node.Add(new StatAllocationDepth { depthId = StatAllocationTutorial.STEP_10 });
        Flow buttons = node.Parent!.Corner(Pivot.BottomRight).Row("Buttons", Sizes.BetweenButtons);
        m_btnOsusume = buttons.Button("Osusume", Texts.STATPOINTS_SUGGEST, icon: "glyph_lightbulb-on");
        m_btnOsusume.OnClick.Add(owner.OnClickOsusume);
        m_btnSubmit = buttons.Button("Submit", Texts.STATPOINTS_CONFIRM, ButtonKind.Yes);
        m_btnSubmit.OnClick.Add(owner.OnClickSubmit);
    }

    public enum DIsplayStatusId
    {
        MaxHP, MaxMP, Attack, MagicAttack, Heal, ResistCritical, Resist, Avoid, Hit, AttackCritical, MagicCritical, Defence
    }

    public Node m_objBaseRadarChart { get; }

    public Button m_btnSubmit { get; }

    public Button m_btnOsusume { get; }

    public Button m_btnOpenInfoAbility { get; }

    public Button m_btnCloseInfoAbility { get; }

    public static StatAllocationSubControl Create(Node parent, StatAllocationControl owner)
    {
        Node node = parent.Add("Sub");
        return node.Add(new StatAllocationSubControl(node, owner));
    }

    /// <summary>A change of the basic value changes the derived one.</summary>
    public static bool IsEffective(int displayStatusId, int statusId) => (StatusId)statusId switch
    {
        StatusId.STR => (DIsplayStatusId)displayStatusId is DIsplayStatusId.Attack or DIsplayStatusId.ResistCritical,
        StatusId.VIT => (DIsplayStatusId)displayStatusId is DIsplayStatusId.MaxHP or DIsplayStatusId.Defence,
        StatusId.INT => (DIsplayStatusId)displayStatusId is DIsplayStatusId.MaxMP or DIsplayStatusId.MagicAttack,
        StatusId.MND => (DIsplayStatusId)displayStatusId is DIsplayStatusId.MaxMP or DIsplayStatusId.Heal or DIsplayStatusId.Resist,
        StatusId.AGI => (DIsplayStatusId)displayStatusId is DIsplayStatusId.Avoid or DIsplayStatusId.Defence,
        StatusId.DEX => (DIsplayStatusId)displayStatusId is DIsplayStatusId.Hit or DIsplayStatusId.AttackCritical or DIsplayStatusId.MagicCritical,
        _ => false,
    };

    public void InitInfoAbility(StatAllocationControl.AbilityEditData[] data)
    {
        ShowInfoAbility(flag: false, animation: false, force: true);
        UpdateInfoAbility(data);
        m_btnOpenInfoAbility.Node.Active = true;
        m_btnCloseInfoAbility.Node.Active = m_infoAbilityFrame.Active = false;
        SetEditingStatus(-1);
    }

    public void ShowJob(int classId, int level)
    {
        m_charaJobIcon.SpriteName = DrawItemUtility.getJobIconSpriteName(classId);
        m_charaJobName.Text = KanaConv.ConvertToZenkaku(GameDataSet.getClassName(classId, bFullName: true));
        m_charaJobLevel.Text = $"Lv {level}";
    }

    public void ShowTexts(string explanation, int leftPoint) => (m_labelExplain.Text, m_labelLeftPoint.Text) = (explanation, $"{leftPoint}");

    /// <param name="force">Also when it is there already.</param>
    public void ShowInfoAbility(bool flag, bool animation, bool force)
    {
        if (m_playingInfoAbility)
        {
            return;
        }
        m_infoAbilityFrame.Active |= flag;
        if (flag == m_isOpenInfoAbility && !force)
        {
            return;
        }
        (m_isOpenInfoAbilityNext, m_playingInfoAbility) = (flag, true);
        if (animation && flag)
        {
            TweenPlayForward(m_tweenInfoAbilityFrame);
        }
        else if (animation)
        {
            TweenPlayReverse(m_tweenInfoAbilityFrame);
        }
        else if (flag)
        {
            TweenTransformGotoEnd(m_tweenInfoAbilityFrame);
        }
        else
        {
            TweenTransformGotoBegin(m_tweenInfoAbilityFrame);
        }
    }

    /// <summary>In every frame: ends the frame's move, and foresees what the points of this edit bring.</summary>
    public void UpdateInfoAbility(StatAllocationControl.AbilityEditData[] data)
    {
        if (m_playingInfoAbility && !m_tweenInfoAbilityFrame.Enabled)
        {
            (m_isOpenInfoAbility, m_playingInfoAbility) = (m_isOpenInfoAbilityNext, false);
            m_infoAbilityFrame.Active = m_isOpenInfoAbility; // it stands beside the screen now
            m_btnOpenInfoAbility.Node.Active = !m_isOpenInfoAbility;
            m_btnCloseInfoAbility.Node.Active = m_isOpenInfoAbility;
        }
        if (Game.m_myStatus is not { } s)
        {
            return;
        }
        Change str = new(s.GetStrPoint(), data[0]), vit = new(s.GetVitPoint(), data[1]), intelligence = new(s.GetIntPoint(), data[2]);
        Change mnd = new(s.GetMndPoint(), data[3]), agi = new(s.GetAgiPoint(), data[4]), dex = new(s.GetDexPoint(), data[5]);
        Show(DIsplayStatusId.MaxHP, s.GetMaxHP(), vit.Points, CalcStatusUtil.calcMAXHP(s, vit.New) - CalcStatusUtil.calcMAXHP(s, vit.Old));
        Show(DIsplayStatusId.MaxMP, s.GetMaxMana(), intelligence.Points + mnd.Points,
            CalcStatusUtil.calcMAXMP(s, intelligence.New, mnd.New) - CalcStatusUtil.calcMAXMP(s, intelligence.Old, mnd.Old));
        Show(DIsplayStatusId.Attack, s.GetAttackPoint(), str.Points,
            CalcStatusUtil.calcATK(s, str.New, str.Points) - CalcStatusUtil.calcATK(s, str.Old, 0));
        Show(DIsplayStatusId.Defence, s.GetDefensePoint(), vit.Points + agi.Points,
            CalcStatusUtil.calcDEFENCE(s, vit.New, agi.New) - CalcStatusUtil.calcDEFENCE(s, vit.Old, agi.Old));
        Show(DIsplayStatusId.MagicAttack, s.GetMATK(), intelligence.Points,
            CalcStatusUtil.calcMATK(s, intelligence.New) - CalcStatusUtil.calcMATK(s, intelligence.Old));
        Show(DIsplayStatusId.Heal, s.GetHeal(), mnd.Points, CalcStatusUtil.calcHEAL(s, mnd.New) - CalcStatusUtil.calcHEAL(s, mnd.Old));
        Show(DIsplayStatusId.ResistCritical, s.GetRstCritical(), str.Points,
            CalcStatusUtil.calcRST_CRITICAL(s, str.New) - CalcStatusUtil.calcRST_CRITICAL(s, str.Old));
        Show(DIsplayStatusId.Resist, s.GetRstSleep(), mnd.Points, CalcStatusUtil.calcRESIST(s, mnd.New) - CalcStatusUtil.calcRESIST(s, mnd.Old));
        Show(DIsplayStatusId.Avoid, s.GetAvoid(), agi.Points, CalcStatusUtil.calcAVOID(s, agi.New) - CalcStatusUtil.calcAVOID(s, agi.Old));
        Show(DIsplayStatusId.Hit, s.GetHit(), dex.Points, CalcStatusUtil.calcHIT(s, dex.New) - CalcStatusUtil.calcHIT(s, dex.Old));
        Show(DIsplayStatusId.AttackCritical, s.GetPCrit(), dex.Points,
            CalcStatusUtil.calcHIT_CRITICAL(s, dex.New, 0) - CalcStatusUtil.calcHIT_CRITICAL(s, dex.Old, 0));
        Show(DIsplayStatusId.MagicCritical, s.GetMCrit(), dex.Points,
            CalcStatusUtil.calcMAGIC_CRITICAL(s, dex.New, 0) - CalcStatusUtil.calcMAGIC_CRITICAL(s, dex.Old, 0));
    }

    /// <summary>Colours what the basic value changes; -1 for none.</summary>
    public void SetEditingStatus(int statusId)
    {
        for (int i = 0; i < _rows.Length; i++)
        {
            Tone tone = IsEffective(i, statusId) ? Tone.Title : Tone.Main;
            _rows[i].Name.Toned(tone);
            _rows[i].Value.Toned(tone);
        }
    }

    /// <summary>After the screen has changed its size.</summary>
    [Spare]
    public void UpdateInfoAbilityPosition()
    {
        if (m_playingInfoAbility)
        {
            return;
        }
        if (m_isOpenInfoAbility)
        {
            TweenTransformGotoEnd(m_tweenInfoAbilityFrame);
        }
        else
        {
            m_btnOpenInfoAbility.Node.Active = true;
            TweenTransformGotoBegin(m_tweenInfoAbilityFrame);
        }
    }

    /// <summary>Open, or moving.</summary>
    public bool IsOpenInfoAbility() => m_isOpenInfoAbility || m_playingInfoAbility;

    public bool IsPlayingInfoAbility() => m_playingInfoAbility;

    private static void TweenPlayForward(Tween tween)
    {
        tween.Play(forward: true);
        tween.Restart();
    }

    private static void TweenPlayReverse(Tween tween)
    {
        tween.Play(forward: false);
        tween.Restart();
    }

    private static void TweenTransformGotoEnd(Tween tween)
    {
        tween.Sample(1, finished: true);
        tween.Enabled = false;
    }

    private static void TweenTransformGotoBegin(Tween tween)
    {
        tween.Sample(0, finished: true);
        tween.Enabled = false;
    }

    private static string NameOf(DIsplayStatusId id) => id switch
    {
        DIsplayStatusId.MaxHP => Texts.STATPOINTS_MAX_HP,
        DIsplayStatusId.MaxMP => Texts.STATPOINTS_MAX_MP,
        _ => id switch
        {
            DIsplayStatusId.Attack => Texts.STATUS_ATTACK,
            DIsplayStatusId.Defence => Texts.STATUS_DEFENCE,
            DIsplayStatusId.MagicAttack => Texts.STATUS_MAGIC_ATTACK,
            DIsplayStatusId.Heal => Texts.STATUS_HEALING,
            DIsplayStatusId.Resist => Texts.STATUS_RESISTANCE,
            DIsplayStatusId.ResistCritical => Texts.STATUS_CRITICAL_RESISTANCE,
            DIsplayStatusId.Avoid => Texts.STATUS_EVASION,
            DIsplayStatusId.Hit => Texts.STATUS_HIT,
            DIsplayStatusId.AttackCritical => Texts.STATUS_ATTACK_CRITICAL,
            _ => Texts.STATUS_MAGIC_CRITICAL,
        },
    };

    private void Show(DIsplayStatusId id, int value, int points, int gain) => _rows[(int)id].Show(value, points > 0 ? gain : 0);

    /// <summary>Whole values of one attribute, now and with the points of the edit.</summary>
    private readonly record struct Change(int Value, StatAllocationControl.AbilityEditData Data)
    {
        public int Points => Data.m_add_edit;
        public int Old => Value / StatAllocationControl.PointWorth;
        public int New => (Value + StatAllocationControl.PointWorth * Points) / StatAllocationControl.PointWorth;
    }

    private sealed class Row(Label name, Label value, Label gain)
    {
        private int _value = int.MinValue, _gain = int.MinValue;

        public Label Name => name;

        public Label Value => value;

        /// <summary>A text is made only for a new number.</summary>
        public void Show(int now, int more)
        {
            if (_value != now)
            {
                value.Text = $"{_value = now:#,0}";
            }
            if (_gain != more)
            {
                _gain = more;
                gain.Text = more >= 1 ? $"+{more:#,0}" : "";
            }
        }
    }
}
