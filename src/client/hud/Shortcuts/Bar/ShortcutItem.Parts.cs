/*
 * Creates the widgets of a slot once and offers the basic changes of look that the item, skill and
 * emote logic combines. initItem goes back to an empty slot with its digit, while ClearDetails
 * keeps the icon but greys it and takes away texts, numbers and effects. ShowRecast drives the
 * percentage and, through updateGaugeBar, the ring and the bar. IsLit ties the icon's colour to
 * the permission to press, so a change to one is a change to the other.
 */
namespace yxMobile;

/// <summary>The widgets of a slot, and its plain looks.</summary>
public sealed partial class ShortcutItem
{
    private const int Size = 56, Inset = 3, SubGaugeHeight = 5, PercentOverName = 13;

    /// <summary>From this fill on the gauge is white and blinks.</summary>
    private const float NearlyReady = 0.9f;
    private const float BlinkSeconds = 0.15f, FlashSeconds = 0.8f;

    /// <summary>A recast changes its number in most frames, and must not allocate for it.</summary>
    private static readonly string[] s_percents = [.. Enumerable.Range(0, 101).Select(static percent => $"{percent}%")];

    private readonly Label m_numberSprite, m_nameLabel, m_percentageLabel, _guideText;
    private readonly NumberLabel m_itemNumLabel, m_healHp;
    private readonly Sprite m_iconSprite, m_gaugeBarSprite, m_subGaugeBarSprite;
    private readonly DownloadEmoteIcon m_emoteIcon;
    /// <summary>
    /// While enabled it drives the alpha of the ring, which updateGaugeBar therefore has to
    /// preserve.
    /// </summary>
    private readonly FadeTween _blink;
    private readonly PressPop m_useAnimator;
    private readonly Node _gauges, m_flashAnimObj, m_naviCursorObj, m_skillStackObj;

    private ShortcutItem(ItemSlot slot, int no, ShortcutMessage message)
    {
        m_id = no;
        _message = message;
        Node node = slot.Node;
        // Depths count from the icon's: gauges at +1, heal amount at +3, percentage at +4 and name
        // at +5, so the texts lie over the gauges.
        int depth = slot.Icon.Depth;
        m_iconSprite = slot.Icon;
        m_useAnimator = new(slot.Icon.Node);
        m_emoteIcon = DownloadEmoteIcon.Create(node, slot.Icon.Width, depth);
        m_numberSprite = node.Text("Number", $"{no}", TextStyle.Title, Tones.Plain, depth: depth);
        m_skillStackObj = slot.Chosen.Node;
        slot.Ring.Colour = Tones.Reward;
        slot.Ring.Pulse(FlashSeconds);
        m_flashAnimObj = slot.Ring.Node;

        _gauges = node.Add("Recast");
        m_gaugeBarSprite = _gauges.Add("Ring").Sprite("slot_rarity", depth + 1).At(0, 0, Size, Size);
        (m_gaugeBarSprite.Kind, m_gaugeBarSprite.FillDirection) = (SpriteKind.Filled, FillDirection.Radial);
        _blink = m_gaugeBarSprite.Pulse(BlinkSeconds);
        // With Size 56 and Inset 3 this gives y = 12 - 28 = -16 and a width of 56 - 18 = 38.
        m_subGaugeBarSprite = _gauges.Add("Bar").Sprite("gauge_fill", depth + 1).At(0, 4 * Inset - Size / 2, Size - 6 * Inset, SubGaugeHeight);
        m_subGaugeBarSprite.Kind = SpriteKind.Filled;

        m_percentageLabel = node.Text("Percent", "", TextStyle.Strong, Tones.OnInk.Main, depth: depth + 4).Outlined();
        m_itemNumLabel = new(slot.Count, "'x'0");
        m_healHp = new(node.Text("Heal", "", TextStyle.Tiny, Tones.OnInk.Good, Size / 2 - Inset, Size / 2 - Inset, Pivot.TopRight, depth + 3).Outlined(), "+0");
        m_nameLabel = node.Text("Name", "", TextStyle.Tiny with { Line = TextStyle.Tiny.Size }, Tones.OnInk.Main, 0, Inset - Size / 2, Pivot.Bottom, depth + 5);
        m_nameLabel.Outlined().Overflow = Overflow.Shrink;
        m_nameLabel.SetSize(Size, Size / 2);

        slot.Pinned(Pivot.TopLeft).Badge("Key", $"{no}", Tones.Paper); // the digit that fires it
        (m_naviCursorObj, _guideText) = slot.GuideCursor();
        slot.Clickable().InField().Silent().OnClick.Add(OnClickItem);
        // Comes last because it touches the widgets made above. The slot stays empty until
        // makeItem runs.
        initItem();
    }

    /// <summary>An arrow shows new players that they can attack with it.</summary>
    public bool IsGuided => m_naviCursorObj.Active;

    /// <summary>The arrow has a text.</summary>
    public bool TellsGuide
    {
        // Changes the alpha and not the arrow's activity, since IsGuided reads that activity and
        // the arrow has to stay when its text is hidden.
        set => _guideText.Alpha = value ? 1 : 0;
    }

    /// <summary>A slot that is not lit is grey and refuses every press.</summary>
    private bool IsLit
    {
        get;
        set
        {
            field = value;
            m_iconSprite.Colour = value ? Tones.AsDrawn : Tones.Greyed;
        }
    }

    internal static ShortcutItem Create(Flow bar, int no, ShortcutMessage message)
    {
        ItemSlot slot = bar.Slot($"Shortcut{no}", Size);
        return slot.Node.Add(new ShortcutItem(slot, no, message));
    }

    public void startUseAnim() => m_useAnimator.Play();

    /// <param name="color">0xRRGGBB.</param>
    public void updateGaugeBar(float fillAmount, Colour color)
    {
        // The fill is a fraction: 0.95 blinks in white, 0.5 has the given colour without blinking,
        // and 0 or less hides the gauges.
        bool blinks = fillAmount >= NearlyReady;
        _gauges.Active = fillAmount > 0;
        // Restarts on the change to blinking only. This runs in each frame of a filled slot, and a
        // restart each time would hold the pulse at its beginning.
        if (blinks && !_blink.Enabled)
        {
            _blink.Restart();
        }
        _blink.Enabled = blinks;
        Colour colour = blinks ? Tones.AsDrawn : color;
        // Assigning a colour also overwrites alpha, so the pulse's present value is carried over.
        // Without blinking, alpha returns to 1 in case the pulse stopped halfway.
        float alpha = blinks ? m_gaugeBarSprite.Alpha : 1;
        m_gaugeBarSprite.FillAmount = m_subGaugeBarSprite.FillAmount = Math.Max(fillAmount, 0);
        m_subGaugeBarSprite.Colour = colour;
        m_gaugeBarSprite.Colour = colour with { A = alpha };
    }

    /// <summary>The look of an empty slot.</summary>
    private void initItem()
    {
        // m_itemId and _named are left alone here; makeItem clears them itself after this call.
        m_numberSprite.Node.Active = true;
        m_iconSprite.Node.Active = m_emoteIcon.Node.Active = m_skillStackObj.Active = false;
        m_specialFlag = false;
        ClearDetails();
    }

    /// <summary>Leaves nothing but a grey icon.</summary>
    private void ClearDetails()
    {
        // Greys the slot until a later update lights it again; the ShowRecast call below with 0
        // percent does not touch IsLit.
        IsLit = false;
        m_nameLabel.Text = "";
        HideNumbers();
        ShowRecast(percent: 0, Tones.Recasts.None);
        m_useAnimator.Stop();
        m_flashAnimObj.Active = m_naviCursorObj.Active = false;
    }

    private void HideNumbers() => m_itemNumLabel.Label.Node.Active = m_healHp.Label.Node.Active = false;

    private void ShowIcon(int icon) => m_iconSprite.SpriteName = GuiImage.getItemIconSpriteName(icon);

    /// <summary>
    /// A percentage other than 0 greys the slot, so call this after the code that sets IsLit. The
    /// text is clamped to the 101 prepared strings: 105 shows as "100%". At 0 the label is hidden
    /// and IsLit stays as it was.
    /// </summary>
    private void ShowRecast(int percent, Colour color)
    {
        updateGaugeBar(percent / 100f, color);
        m_percentageLabel.Node.Active = percent != 0;
        if (percent != 0)
        {
            m_percentageLabel.Text = s_percents[Math.Clamp(percent, 0, 100)];
            IsLit = false;
        }
    }
}
