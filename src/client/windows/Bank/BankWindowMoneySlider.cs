using System.Globalization;

namespace yxMobile;

/// <summary>Chooses how much money moves from one place to another, and shows what both then hold.</summary>
public sealed class BankWindowMoneySlider : Behaviour
{
    private const int LongestAmount = 26, AmountWidth = 280;
    private const long UsualMost = 9999999999;

    private static readonly MultiKeyInput s_keys = new();

    private readonly Flow _panel;
    private readonly Label m_fromNameLabel, m_sliderFromValue, m_toNameLabel, m_sliderToValue;
    private readonly CurrencyIcon m_currencyUpper, m_currencyBottom;
    private readonly TextInput m_inputfield;
    private readonly Slider m_slider;
    private readonly Button m_yesButton, m_cancelButton;
    private long m_fromValue, m_toValue, m_maxAddValue, m_addValue;
    private ResponseCallback? _answer;

    /// <summary>The player types: the slider follows and must not lead.</summary>
    private bool _follows;

    private BankWindowMoneySlider(Flow panel, string yes, string no)
    {
        _panel = panel;
        (m_fromNameLabel, m_currencyUpper, m_sliderFromValue) = AddBalance("From");
        Flow middle = panel.Row("Amount", Sizes.Group);
        middle.Glyph("Way", "glyph_arrow-down-bold", Tone.Second);
        m_slider = middle.Slider("Slider");
        m_inputfield = middle.Row("Field").Wide(AmountWidth).TextField("Amount", Texts.BANK_ENTER_AMOUNT, LongestAmount);
        (m_toNameLabel, m_currencyBottom, m_sliderToValue) = AddBalance("To");
        panel.Space();
        Flow buttons = panel.Row("Buttons", Sizes.BetweenButtons).Holding(Pivot.Right);
        m_cancelButton = buttons.Button("Cancel", no);
        m_yesButton = buttons.Button("Confirm", yes, ButtonKind.Yes);

        m_inputfield.Keyboard = KeyboardKind.Number;
        m_inputfield.SubmitOnLeave = true;
        m_inputfield.Accept = static (_, _, typed) => typed is >= '0' and <= '9' or ',' ? typed : '\0';
        m_slider.OnChange.Add(OnChangedSliderValue);
        m_inputfield.OnChange.Add(() => TakeInputValue(isDone: false)); // the buttons must be ready for the click that ends the typing
        m_inputfield.OnSubmit.Add(() => TakeInputValue(isDone: true));
        m_yesButton.OnClick.Add(() => _answer?.Invoke(isOk: true, m_addValue));
        m_cancelButton.OnClick.Add(() => _answer?.Invoke(isOk: false, m_addValue));
    }

    /// <param name="isOk">False when the player wants to leave.</param>
    public delegate void ResponseCallback(bool isOk, long value);

    /// <summary>The most that either place can hold.</summary>
    public long FromMaxValue { get; set; } = UsualMost;

    /// <inheritdoc cref="FromMaxValue"/>
    public long ToMaxValue { get; set; } = UsualMost;

    public static BankWindowMoneySlider Create(Flow page, string name, string yes, string no)
    {
        Flow panel = page.Column(name, Sizes.Wide).Grow();
        return panel.Node.Add(new BankWindowMoneySlider(panel, yes, no));
    }

    /// <returns>False when a balance is damaged: nothing can be chosen then.</returns>
    public bool Setup(string fromName, string toName, long from, long to, UIUtility.CurrencyType fromCurrency, UIUtility.CurrencyType toCurrency,
        ResponseCallback callback)
    {
        (m_fromNameLabel.Text, m_toNameLabel.Text) = (fromName, toName);
        (m_currencyUpper.currencyType, m_currencyBottom.currencyType) = (fromCurrency, toCurrency);
        (m_fromValue, m_toValue, _answer) = (from, to, callback);
        if (from < 0 || to < 0)
        {
            m_maxAddValue = 0;
            return false;
        }

        m_maxAddValue = Math.Max(Math.Min(Math.Min(FromMaxValue, from), ToMaxValue - to), 0);
        m_slider.Node.SetUsable(m_maxAddValue > 0);
        m_inputfield.Node.SetUsable(m_maxAddValue > 0);
        m_slider.Node.Get<GPadSlider>()!.sliderStep = MoneyShare.KeyStepFor(m_maxAddValue);
        _follows = true;
        m_slider.Value = 0;
        _follows = false;
        Choose(0);
        m_inputfield.Set("", notify: false); // shows the hint
        return true;
    }

    /// <summary>For whoever looks into an error: both places, the step of the amounts and the most.</summary>
    public string Dump() =>
        $"F:{m_fromValue}/{FromMaxValue}@nT:{m_toValue}/{ToMaxValue}@nS:{(m_maxAddValue > 0 ? MoneyShare.StepFor(m_maxAddValue) : 0)} A:{m_maxAddValue}";

    public bool IsShown => _panel.Node.Active;

    public void SetShown(bool shown) => _panel.SetShown(shown);

    /// <summary>A pad has no Return: pressing its right stick ends the typing.</summary>
    protected override void Frame()
    {
        if (m_inputfield.IsSelected && s_keys.checkKey(DisplayKeyCode.PAD_R3))
        {
            m_inputfield.IsSelected = false;
        }
    }

    private (Label Name, CurrencyIcon Currency, Label Value) AddBalance(string name)
    {
        Flow line = _panel.Row(name, Sizes.Base).On(Ground.Well).High(Sizes.Row);
        return (line.Text("Name", tone: Tone.Second).Grow(), line.Icon("Currency", size: Sizes.LargeCoin).Node.Add<CurrencyIcon>(),
            line.Text("Value", style: TextStyle.Title));
    }

    private void OnChangedSliderValue()
    {
        if (!_follows)
        {
            Choose(MoneyShare.At(m_slider.Value, m_maxAddValue));
        }
    }

    /// <summary>What was typed need not be round.</summary>
    private void TakeInputValue(bool isDone)
    {
        string text = m_inputfield.Value.Replace(",", "");
        long amount = Int128.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out Int128 typed)
            ? (long)Int128.Min(typed, m_maxAddValue)
            : isDone ? m_addValue : 0; // an emptied field
        _follows = true;
        m_slider.Value = MoneyShare.PlaceOf(amount, m_maxAddValue);
        _follows = false;
        Choose(amount, writes: isDone);
    }

    /// <param name="writes">Into the field as well; not while the player types there.</param>
    private void Choose(long amount, bool writes = true)
    {
        m_addValue = amount;
        if (writes)
        {
            m_inputfield.Set(UIUtility.GetNumberInsertCommma(amount), notify: false);
        }

        m_sliderFromValue.Text = UIUtility.GetNumberInsertCommma(m_fromValue - amount);
        m_sliderToValue.Text = UIUtility.GetNumberInsertCommma(MoneyMath.Sum(m_toValue, amount));
        m_yesButton.IsEnabled = amount > 0;
    }
}
