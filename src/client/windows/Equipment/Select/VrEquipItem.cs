namespace yxMobile;

/// <summary>An item that can go into the chosen slot, with what it asks of its wearer. Other lists of items share its colours.</summary>
public sealed class VrEquipItem
{
    private const int PictureSize = 52, MarkSize = 18, DecideWidth = 96, Whole = 100;

    private readonly Flow _row;
    private readonly Label m_name, m_canEquipstring, m_cndValueLabel;
    private readonly Sprite m_background, m_ownMark, m_otherMark, _offSign;
    private readonly EquipThumbnail m_equipThumbnail;
    private readonly Button m_decideButton;

    public VrEquipItem(Flow row)
    {
        _row = row.Padded(Sizes.Small, 0);
        m_background = row.Node.Add("Worn").Sprite("PL_CMN_THUMBMASK_2", row.Depth).Fill(Sizes.Hair / 2);
        m_background.Colour = Tones.Worn;
        Flow picture = row.Pile("Picture").Wide(PictureSize).High(PictureSize);
        m_equipThumbnail = new(picture, PictureSize);
        _offSign = picture.Glyph("Off", "glyph_eye-off", Tone.Second, PictureSize / 2).Aligned(Pivot.Centre);
        Flow lines = row.Column("Lines", 0).Grow();
        Flow title = lines.Row("Title", Sizes.Hair);
        m_ownMark = title.Glyph("OwnMark", "glyph_check", Tone.Good, MarkSize);
        m_otherMark = title.Glyph("OtherMark", "glyph_account", Tone.Second, MarkSize);
        m_name = title.Text("Name").Grow();
        m_canEquipstring = lines.Text("Requirement", style: TextStyle.Small, tone: Tone.Second);
        m_cndValueLabel = row.Badge("Condition", "", Tones.Yes);
        m_decideButton = row.Button("RowDecide", "", height: Sizes.SmallButton).Wide(DecideWidth);
    }

    public enum DecideButtonType
    {
        Equip, Detach, Change
    }

    private Node m_cndObj => m_cndValueLabel.Node.Parent!;

    public static Colour GetConditionColor(int percent) => percent switch { > 80 => Tones.Yes, > 50 => Tones.Reward, _ => Tones.Danger };

    /// <summary>What never wears has a code in place of a percentage, and shows as whole.</summary>
    public static int ConditionOf(ItemDataSet item) => item.calcDurability(child: false) is var left and >= 0 ? left : Whole;

    /// <summary>An item that took the look of another has two names.</summary>
    /// <returns>Null when the list does not show such items.</returns>
    public static string? NameOf(ItemDataSet? item, bool isDressUp) => item switch
    {
        null => null,
        _ when isDressUp => item.isDressUpFlagTarget() ? item.stDressUpItemName : item.isDressUpFlag() ? item.getName() : null,
        _ => item.isDressUpFlag() && !item.isDressUpFlagTarget() ? null : item.getName(),
    };

    /// <param name="isEquipMark">The shown class wears it.</param>
    /// <param name="isEquipOtherMark">Only other classes do.</param>
    /// <param name="enable">The shown class can wear it.</param>
    /// <param name="isEquiped">The row stands out.</param>
    public void setItemName(string itemName, bool isEquipMark, bool isEquipOtherMark, bool enable, bool isEquiped, bool isDressUpAppearanceMode, bool newbadge)
    {
        m_name.Toned(enable ? Tone.Main : Tone.Bad).Text = itemName;
        m_ownMark.SetShown(isEquipMark);
        m_otherMark.SetShown(isEquipOtherMark);
        m_equipThumbnail.enableNewBadge = newbadge;
        m_equipThumbnail.isDressUpAppearanceMode = isDressUpAppearanceMode;
        m_background.Node.Active = isEquiped && !_row.IsOnPaper;
    }

    /// <param name="percent">Null hides it: a look does not wear.</param>
    public void SetCondition(int? percent)
    {
        m_cndObj.Active = percent is not null;
        if (percent is { } left)
        {
            m_cndValueLabel.Text = $"{left}%";
            m_cndObj.Get<Widget>()!.Colour = GetConditionColor(left);
        }
    }

    public void SetCanEquipString(string s)
    {
        m_canEquipstring.Text = s;
        m_canEquipstring.SetShown(s.Length > 0);
    }

    /// <summary>The entry that hides the part.</summary>
    public void DispAppearanceOff(bool isOff) => ShowOff(isOff, "glyph_eye-off");

    /// <summary>The entry that shows the equipment without clothes over it.</summary>
    public void DispDressupOff(bool isOff) => ShowOff(isOff, "glyph_cancel");

    public void setThumbnailIcon(ItemDataSet itemDataSet, bool isDressUp, bool isAppearanceOff)
    {
        m_equipThumbnail.Node.Active = !isAppearanceOff;
        if (!isAppearanceOff)
        {
            m_equipThumbnail.setIcon(itemDataSet, isDressUp, thumbnailDownload: false);
        }
    }

    public void SetDecideButton(DecideButtonType type, Action callback)
    {
        m_decideButton.IsEnabled = true;
        m_decideButton.SetText(type switch
        {
            DecideButtonType.Equip => Texts.MES_INDEX_COMMON_EQUIP_STR,
            DecideButtonType.Detach => Texts.MES_INDEX_ITEM_WINDOW_EQUIP_DETACH,
            _ => Texts.MES_INDEX_SP_40006,
        });
        m_decideButton.OnClick.Set(callback);
    }

    public void SetDisabled()
    {
        m_name.Toned(Tone.Bad);
        m_decideButton.IsEnabled = false;
    }

    private void ShowOff(bool isOff, string sign)
    {
        _offSign.Node.Active = isOff;
        if (isOff)
        {
            _offSign.SpriteName = sign;
        }
    }
}
