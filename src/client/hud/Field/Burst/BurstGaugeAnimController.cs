namespace yxMobile;

/// <summary>The gauge of the own charge. It runs to each new value and begins again at every full stock.</summary>
public sealed class BurstGaugeAnimController(Gauge bar) : Behaviour
{
    /// <summary>Seconds.</summary>
    public const float BURST_GAUGE_ANIM_TIME = 0.5f;

    internal const int Stock = 10000;
    private const int Width = 130, Height = 8, SignSize = 18;

    /// <summary>In stocks.</summary>
    private float m_barGaugeValue;

    /// <summary>Stocks a second; 0 at rest.</summary>
    private float _speed;
    private int _charge;

    /// <summary>A row with the gauge and the marks of the full stocks.</summary>
    public static BurstGaugeAnimController Create(Flow place, int indent)
    {
        Flow row = place.Row("Burst", Sizes.Hair);
        row.Row("Indent").Wide(indent - SignSize - 2 * Sizes.Hair);
        row.Glyph("Sign", "glyph_flash", Tone.Title, SignSize);
        Gauge bar = row.Row("Bar").Wide(Width).Aligned(Pivot.Centre).Gauge("Gauge", Tones.Gauges.Cast, Height);
        BurstMarkController.Create(row, member: null);
        return row.Node.Add(new BurstGaugeAnimController(bar));
    }

    protected override void Started()
    {
        _charge = Game.getElementalCharge();
        Rest();
    }

    protected override void Frame()
    {
        if (_charge != Game.getElementalCharge())
        {
            _charge = Game.getElementalCharge();
            _speed = (_charge / (float)Stock - m_barGaugeValue) / BURST_GAUGE_ANIM_TIME;
        }
        if (_speed == 0)
        {
            return;
        }
        m_barGaugeValue += _speed * FrameTime.Delta;
        if ((m_barGaugeValue - _charge / (float)Stock) * _speed > 0)
        {
            Rest();
        }
        else
        {
            bar.Set(m_barGaugeValue % 1);
        }
    }

    private void Rest()
    {
        _speed = 0;
        m_barGaugeValue = _charge / (float)Stock;
        bar.Set(_charge == Game.getElementalChargeMax() ? 0 : m_barGaugeValue % 1);
    }
}
