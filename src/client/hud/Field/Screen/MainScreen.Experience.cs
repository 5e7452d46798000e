namespace yxMobile;

/// <summary>The experience bars.</summary>
public sealed partial class MainScreen
{
    private const int ExpBarHeight = 14, PadGuideHeight = 40;

    private readonly Node m_expBarObj;
    private readonly ExpBar[] _expBars;

    /// <summary>Units by which the lower edge of the display is raised.</summary>
    private int _bottomLift;

    public enum eExpBarType
    {
        TYPE_LEVEL_EXP, TYPE_SKILL_EXP, TYPE_BOSS_EXP
    }

    public static bool IsEnabledJoyconInfoMenu => Game.joyconInfo?.IsPanelEnabled == true;

    /// <summary>Units along the lower edge.</summary>
    public static int RoomForPadGuide => IsEnabledJoyconInfoMenu ? PadGuideHeight : 0;

    /// <returns>The bar with its texts; its <see cref="Gauge"/> lies below it. Null for an unknown type.</returns>
    public Node? GetExpBar(eExpBarType barType) => (uint)barType < _expBars.Length ? m_expBarObj.Children[(int)barType] : null;

    public NumberLabel? GetCurrentExpLabel(eExpBarType barType) => Counted(barType)?.Current;

    public NumberLabel? GetMaxExpLabel(eExpBarType barType) => Counted(barType)?.Max;

    /// <summary>Makes room for the pad's guide along the lower edge.</summary>
    public void UpdateExpBarAnchors(bool forced)
    {
        if (forced || IsEnabledJoyconInfoMenu != _bottomLift > 0)
        {
            _bottomLift = RoomForPadGuide;
        }
    }

    private static void BuildExpBars(Flow place, out Node root, out ExpBar[] bars)
    {
        root = place.Node;
        bars = [Build("LevelExp", Texts.HUD_EXP, Tones.Gauges.Exp), Build("SkillExp", Texts.HUD_SKILL_EXP, Tones.Gauges.Cast),
            Build("BossExp", "", Tones.Gauges.EnemyHp)];

        ExpBar Build(string name, string caption, Colour colour)
        {
            (Gauge bar, Flow texts) = place.CaptionedGauge(name, colour, ExpBarHeight);
            bar.Set(0);
            texts.Owner!.SetShown(false);
            texts.Text("Caption", caption, TextStyle.Tiny).Grow();
            Label current = texts.Text("Current", "0", TextStyle.Tiny);
            texts.Text("Of", "/", TextStyle.Tiny);
            return new(new(current), new(texts.Text("Max", "0", TextStyle.Tiny)));
        }
    }

    private ExpBar? Counted(eExpBarType barType) => barType is eExpBarType.TYPE_LEVEL_EXP or eExpBarType.TYPE_SKILL_EXP ? _expBars[(int)barType] : null;

    private sealed record ExpBar(NumberLabel Current, NumberLabel Max);
}
