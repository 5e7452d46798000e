/*
 * Lays out the own status bar and creates the widgets that Refresh later fills. Create adds a row
 * and attaches the StatusBar; the constructor then builds the portrait column, the column of
 * gauges, the burst text and the badge on the menu button. Points and Counted build the repeated
 * pairs of icon and number and the gauges with figures. Refresh hides some items through the
 * parent of their label or bar, so a change to that nesting also changes what gets hidden.
 */
namespace yxMobile;

public sealed partial class StatusBar
{
    /// <summary>Units from the left edge to the gauges.</summary>
    public const int BarsLeft = FaceSize + Sizes.Base;

    private const int FaceSize = 84, BarsWidth = 240, HpHeight = 24, MpHeight = 18, StuffHeight = 14, MarkSize = 20, JobSize = 32, FaceInset = 4;

    /// <summary>From the middle of the portrait to the row of the charge gauge, and the room that is free in it.</summary>
    private const int BurstTextDrop = 83, BurstTextWidth = 60;

    private readonly NameLabel _name, _designation;
    private readonly NumberLabel _level, _attack, _defence, _hate;
    private readonly CountedGauge _hp, _mp;
    private readonly Gauge _stuff;
    private readonly Label _stuffPercent;
    private readonly Sprite m_hpBar, _badge, _burstText, _leader, _statusUp, _job;
    private readonly Portrait _portrait;
    private readonly Node m_naviCursorPos;

    private StatusBar(Flow panel, Button menuButton)
    {
        Flow left = panel.Column("Portrait", Sizes.Small).Wide(FaceSize);
        Face = left.Slot("Face", FaceSize);
        Picture picture = Face.Node.Add("Picture").Picture(null, Face.Node.Get<Widget>()!.Depth + 1);
        _portrait = picture.Node.Add(new Portrait { View = picture });
        _job = Face.Pinned(Pivot.BottomLeft).Icon("Job", size: JobSize);
        _level = new(Face.Pinned(Pivot.BottomRight).Badge("Level", "", Tones.Reward));
        Flow hate = Face.Pinned(Pivot.TopRight);
        // The quoted x is a literal in the number format: 3 is shown as x3.
        _hate = new(hate.Badge("Hate", "", Tones.Danger), "'x'0");
        _statusUp = Face.Pinned(Pivot.Centre).Icon("StatusUp", "slot_rarity", FaceSize);
        // Starts fully transparent; Refresh writes the alpha of the status-up animation into it.
        _statusUp.Colour = Tones.Reward.WithAlpha(0);
        targetEffect = TargetEffectController.On(Face);
        (_stuff, Flow stuffTexts) = left.CaptionedGauge("Stuff", Tones.PaperLine, StuffHeight);
        _stuffPercent = stuffTexts.Text("Percent", style: TextStyle.Tiny).Grow().Aligned(Pivot.Right);

        Flow bars = panel.Column("Bars", gap: 2).Wide(BarsWidth);
        _designation = new(bars.Text("Designation", style: TextStyle.Tiny, tone: Tone.Title));
        Flow head = bars.Row("Head", Sizes.Hair);
        _leader = head.Icon("Leader", "sign_leader", MarkSize);
        // The name grows to take the free width, which pushes the attack and defence points to the
        // end of the row.
        _name = new(head.Text("Name").Grow());
        _attack = Points(head, "Attack", "sign_attack");
        _defence = Points(head, "Defence", "sign_defence");
        _hp = Counted(bars, "HP", Tones.AsDrawn, HpHeight, TextStyle.Small);
        // Refresh swaps the sprite of this bar by HP share, so the fill has to be a Sprite; with
        // another kind of widget the cast throws while the bar is being built.
        m_hpBar = (Sprite)_hp.Bar.Fill;
        HpBarAnimationController.On(_hp.Bar, HpBarAnimationController.eHpBarAnimKind.MY_HP, Tones.Gauges.Lost);
        _mp = Counted(bars, "MP", Tones.Gauges.Mp, MpHeight, TextStyle.Tiny);
        ExpPlace = bars.Column("Experience", gap: 1);

        _burstText = Face.Node.Add("BurstText", 0, -BurstTextDrop).Sprite(BURST_TEXT_SPRITE_NAME_RED, Face.Node.Get<Widget>()!.Depth);
        _burstText.SizeToPicture();
        // The width is known only after SizeToPicture, so that call comes first. A picture 120
        // wide is scaled by 60 / 120 = 0.5, while one 40 wide stays at 1. The float cast avoids
        // integer division, which would give 0 for any picture wider than 60.
        _burstText.Node.LocalScale = new(Math.Min(1, (float)BurstTextWidth / _burstText.Width));
        _burstText.Node.Active = false;

        // Kept for naviCursorPos, which reports the position of this button.
        m_naviCursorPos = menuButton.Node;
        _badge = menuButton.Pinned(Pivot.TopRight).Icon("Badge", BADGE_SPRITE_NAME_NORMAL);
        // Hidden to match m_currentBadgeKind, which starts as NONE: SetBadge(NONE) would return
        // early and not hide it.
        _badge.SetShown(false);
    }

    /// <summary>The portrait, with the mark of the class.</summary>
    public ItemSlot Face { get; }

    /// <summary>Below the gauges, for the experience bars.</summary>
    public Flow ExpPlace { get; }

    public TargetEffectController targetEffect { get; }

    public static StatusBar Create(Flow place, Button menuButton)
    {
        Flow panel = place.Row("StatusBar").Holding(Pivot.TopLeft);
        return panel.Node.Add(new StatusBar(panel, menuButton));
    }

    /// <summary>
    /// The icon's name is derived from the label's: "Attack" gives "AttackIcon" beside "Attack".
    /// </summary>
    private static NumberLabel Points(Flow row, string name, string icon)
    {
        row.Icon($"{name}Icon", icon, MarkSize);
        return new(row.Text(name, style: TextStyle.Tiny));
    }

    private static CountedGauge Counted(Flow flow, string caption, Colour colour, int height, TextStyle style)
    {
        (Gauge bar, Flow texts) = flow.CaptionedGauge(caption, colour, height);
        // The growing caption takes the free width, so the value, the slash and the maximum stand
        // at the right in the order they are added.
        texts.Text("Caption", caption, TextStyle.Tiny).Grow();
        Label value = texts.Text("Value", style: style);
        texts.Text("Of", "/", style);
        return new(bar, new(value), new(texts.Text("Max", style: style)));
    }
}
