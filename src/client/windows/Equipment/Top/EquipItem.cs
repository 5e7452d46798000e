/*
 * Fills one reusable row of the slot list: picture, name, message, badge for new items and
 * condition. The slot icon and the item thumbnail share one pile, and each way of showing one
 * hides the other. EquipTopControl first clears the message and sets a base state, then adds the
 * thumbnail and condition or an "off" sign, so later calls override earlier ones.
 */
namespace yxMobile;

/// <summary>A slot of the body and what it holds.</summary>
public sealed class EquipItem
{
    private const int PictureSize = 44, MarkSize = 28;

    private readonly ItemSlot m_icon;
    private readonly EquipThumbnail m_equipThumbnail;
    private readonly Label m_name, m_message, m_cndValueLabel;
    private readonly Sprite m_newBadge;

    public EquipItem(Flow row)
    {
        row.Padded(Sizes.Small, 0);
        Flow picture = row.Pile("Picture").Wide(PictureSize).High(PictureSize);
        m_icon = picture.Slot("SlotIcon", PictureSize);
        m_equipThumbnail = new(picture, PictureSize);
        m_name = row.Text("Name").Grow();
        m_message = row.Text("Message", style: TextStyle.Small);
        m_newBadge = row.Glyph("New", "glyph_star", Tone.Title, MarkSize);
        m_newBadge.Node.Add(new BadgeAnimScale { m_sprite = m_newBadge });
        m_cndValueLabel = row.Badge("Condition", "", Tones.Yes);
    }

    /// <summary>
    /// The label sits inside the badge, so hiding and colouring go to its parent.
    /// </summary>
    private Node m_cndObj => m_cndValueLabel.Node.Parent!;

    /// <summary>
    /// Starts a refill: it hides the thumbnail and condition of the row's last slot, but leaves the
    /// message to the caller.
    /// </summary>
    public void setBaseEquip(string name, string iconName, bool newbadge)
    {
        m_name.Toned(Tone.Main).Text = name;
        ShowIcon(iconName, Tones.AsDrawn);
        m_newBadge.SetShown(newbadge);
        m_cndObj.Active = false;
    }

    /// <summary>Says why nothing can be put on there.</summary>
    public void setDressUpEquip(string name, string iconName, bool newbadge)
    {
        setBaseEquip(name, iconName, newbadge);
        // Must follow the base call, which sets the main tone.
        m_name.Toned(Tone.Second);
    }

    public void setMessage(string msg, Tone tone = Tone.Second)
    {
        m_message.Toned(tone).Text = msg;
        m_message.SetShown(msg.Length > 0);
    }

    public void setThumbnailIcon(ItemDataSet itemDataSet, bool isDressUp)
    {
        m_equipThumbnail.setIcon(itemDataSet, isDressUp, thumbnailDownload: false);
        m_equipThumbnail.Node.Active = true;
        m_icon.Node.Active = false;
    }

    /// <summary>Nothing shows there.</summary>
    public void setDispAppearanceOff() => ShowOff("glyph_eye-off");

    /// <summary>The equipment shows there, without clothes over it.</summary>
    public void setDispDressupOff() => ShowOff("glyph_cancel");

    /// <summary>The slot cannot be used now.</summary>
    [Spare]
    public void setDisabled(string name, string message)
    {
        m_name.Toned(Tone.Disabled).Text = name;
        setIconDisabledColor();
        setMessage(message);
        m_cndObj.Active = false;
    }

    /// <summary>
    /// Call it after the icon is set, because showing an icon resets its colour.
    /// </summary>
    public void setIconDisabledColor() => m_icon.Icon.Colour = Tones.Greyed;

    [Spare]
    public void SetAddItemIcon(bool f) => m_equipThumbnail.SetAddItemIcon(f);

    public void SetCondition(int percent)
    {
        // Undoes the hiding done by setBaseEquip, so it has to come later. The colour limits are
        // strict: 81 gives Yes, 80 gives Reward and 50 gives Danger.
        m_cndObj.Active = true;
        m_cndValueLabel.Text = $"{percent}%";
        m_cndObj.Get<Widget>()!.Colour = VrEquipItem.GetConditionColor(percent);
    }

    /// <summary>
    /// Keeps the name that setBaseEquip wrote and replaces just the picture.
    /// </summary>
    private void ShowOff(string sign)
    {
        m_name.Toned(Tone.Main);
        ShowIcon(sign, Tones.AsDrawn);
        m_cndObj.Active = false;
    }

    private void ShowIcon(string sprite, Colour colour)
    {
        m_icon.Show(sprite);
        // Written on each call, or the grey of a blocked slot would stay when the row is reused.
        m_icon.Icon.Colour = colour;
        m_icon.Node.Active = true;
        m_equipThumbnail.Node.Active = false;
    }
}
