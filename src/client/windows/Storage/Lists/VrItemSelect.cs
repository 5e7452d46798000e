namespace yxMobile;

/// <summary>A row of a storage list: the item, how many there are, what storing one costs, and a check box.</summary>
public sealed class VrItemSelect
{
    private const int IconSize = 56, MarkSize = 24, CoinSize = 18;

    private readonly StorageItemList m_storage;
    private readonly Flow _row;
    private readonly EquipThumbnail m_thumbnail;
    private readonly Sprite m_background, m_equipMark2;
    private readonly Label _name, _count, _taken, _fee;
    private readonly Flow _feeTop, _counts;
    private readonly Button m_checkBox;

    public VrItemSelect(Flow row, StorageItemList storage)
    {
        (_row, m_storage) = (row.Padded(Sizes.Small, 0), storage);
        m_background = row.Node.Add("Worn").Sprite("PL_CMN_THUMBMASK_2", row.Depth).Fill(Sizes.Hair / 2);
        m_background.Colour = Tones.Worn;
        m_thumbnail = new(row, IconSize);
        Flow lines = row.Column("Lines", Sizes.Hair).Grow();
        _name = lines.Text("Name");
        Flow facts = lines.Row("Facts", Sizes.Hair);
        string language = BootOption.PictureSuffix;
        m_equipMark2 = facts.Icon("WornByOther", "EQUIP_OTHER_MINIICON" + language, MarkSize);
        _feeTop = facts.Row("FeeTop", Sizes.Hair);
        _feeTop.Text("Caption", Texts.STORAGE_FEE, TextStyle.Small, Tone.Second);
        _feeTop.Icon("Coin", "ICO_MONEY_KORB", CoinSize);
        _fee = _feeTop.Text("Fee", style: TextStyle.Small);
        _counts = row.Column("Counts", 0).Holding(Pivot.Right);
        _count = _counts.Text("Count").Aligned(Pivot.Right);
        _taken = _counts.Text("Taken", tone: Tone.Bad).Aligned(Pivot.Right);
        m_checkBox = row.IconButton("Check", "glyph_checkbox-blank-outline");
        m_checkBox.OnClick.Add(OnClickedCheckBox);
        m_checkBox.Node.Get<ZQUIKeyNavigation>()!.onFocusNavigate = storage.FocusMoved;
    }

    public bool IsEnableCheckBox { get; private set; }

    public bool IsEnableMove { get; private set; }

    /// <summary>What the other list holds does not matter.</summary>
    public bool IsFreeCount { get; private set; }

    public ItemDataSet itemDataSet { get; private set; } = new();

    /// <summary>A list that gets more items makes its rows anew.</summary>
    public bool IsShown => _row.Live() && _row.IsOn;

    /// <summary>The place in the list that the row shows now.</summary>
    public int Index => _row.Node.GetAbove<ZQUIVrItem>()!.ItemIndex;

    public ZQUIKeyNavigation KeyNavigation => _row.Node.Get<ZQUIKeyNavigation>()!;

    /// <summary>Where it stands on the screen.</summary>
    public float Height => _row.Node.Position.Y;

    /// <summary>Keys or a pad are on the row or its check box.</summary>
    public bool HasFocus => EventCamera.Hovered is { } focus && focus.IsBelow(_row.Node);

    /// <summary>How many are chosen to be moved.</summary>
    public int selectItemNum
    {
        get;
        set
        {
            field = value;
            _count.Text = UIUtility.GetNumberInsertCommma(m_storage.GetHaveItemNum(itemDataSet.lItemId));
            _taken.SetShown(value != 0);
            _taken.Text = $"(-{UIUtility.GetNumberInsertCommma(value)})";
        }
    }

    public void Init(ItemDataSet item, bool isEnableMove, bool enableCheckBox, bool isFreeCount)
    {
        (itemDataSet, IsEnableMove, IsEnableCheckBox, IsFreeCount) = (item, isEnableMove, enableCheckBox, isFreeCount);
        m_checkBox.SetShown(enableCheckBox);
        _counts.Padded(enableCheckBox ? 0 : Sizes.Small, 0);
        m_thumbnail.setIcon(item, isDressUp: false, thumbnailDownload: false);
        m_background.Node.Active = !_row.IsOnPaper && item.isEquipedClass(Game.m_myStatus.GetClassBit());
        _name.Text = item.getName();
        m_equipMark2.SetShown(item.isOtherClassEquiped());
        long? fee = m_storage.GetFee(item);
        _feeTop.SetShown(fee is not null);
        _fee.Text = UIUtility.GetNumberInsertCommma(fee ?? 0);
    }

    public void SetCheckedNum(int number)
    {
        selectItemNum = number;
        m_checkBox.Node.Get<ButtonSkin>()!.Kind = number != 0 ? ButtonKind.Yes : ButtonKind.Plain;
        m_checkBox.SetIcon(number != 0 ? "glyph_check" : "glyph_checkbox-blank-outline");
    }

    /// <summary>Ticks the row, after a question when there are several; or takes the tick away.</summary>
    public void OnClickedCheckBox()
    {
        if (!IsEnableCheckBox)
        {
            ControlSounds.Play(CSEManager.JoyConSE.CursorNG);
        }
        else if (m_storage.IsSelectedSlotMax && selectItemNum == 0)
        {
            m_storage.OnClickItem(Index); // the details tell why no more can be chosen
        }
        else
        {
            m_storage.ToggleSelection(itemDataSet, IsFreeCount);
        }
    }

    public void UpdateCheckBoxEnable() => m_checkBox.IsEnabled = IsEnableMove && (!m_storage.IsSelectedSlotMax || selectItemNum != 0);
}
