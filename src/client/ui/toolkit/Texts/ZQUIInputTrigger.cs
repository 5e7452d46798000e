namespace yxMobile;

/// <summary>Tells when the player leaves a text field, and whether what was written there was given up.</summary>
[Spare]
public class ZQUIInputTrigger : Behaviour
{
    public TextInput? m_input;

    private bool m_isSelected;

    /// <summary>What was written and not yet submitted.</summary>
    private string? m_lastValue;

    /// <summary>Left after a change that was not submitted. Comes before <see cref="onClose"/>.</summary>
    public Callbacks onCancel { get; } = new();

    public Callbacks onClose { get; } = new();

    protected override void Created() => m_input ??= Node.Get<TextInput>();

    protected override void Started()
    {
        m_lastValue = null;
        m_isSelected = false;
        if (m_input.Live())
        {
            m_input.OnChange.Add(OnChangeValue);
            m_input.OnSubmit.Add(OnSubmitValue);
        }
    }

    protected override void Frame()
    {
        bool selected = m_input is { IsSelected: true };
        if (m_isSelected && !selected)
        {
            m_isSelected = false;
            if (m_lastValue is not null)
            {
                onCancel.Run();
            }
            m_lastValue = null;
            onClose.Run();
        }
        else if (!m_isSelected && selected && Node.Active)
        {
            m_lastValue = null;
            m_isSelected = true;
        }
    }

    private void OnChangeValue()
    {
        m_isSelected = true;
        m_lastValue = m_input!.Value;
    }

    private void OnSubmitValue() => m_lastValue = null;
}
