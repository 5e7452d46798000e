namespace yxMobile;

/// <summary>Shows a number, and formats it only when it has changed.</summary>
public sealed class NumberLabel(Label label, string format = "#,0")
{
    private long? _shown;

    public Label Label => label;

    public void Show(long number)
    {
        if (_shown != number)
        {
            _shown = number;
            label.Text = number.ToString(format, System.Globalization.CultureInfo.InvariantCulture);
        }
    }
}
