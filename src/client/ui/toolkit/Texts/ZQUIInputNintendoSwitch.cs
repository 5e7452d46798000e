namespace yxMobile;

/// <summary>Takes texts from a console's own keyboard. Elsewhere it turns itself off; only <see cref="submit"/> is of use.</summary>
[Spare]
public class ZQUIInputNintendoSwitch : Behaviour
{
    public bool m_multiline = true;
    public TypeNGC m_typeNgc;
    public TextInput? m_input;

    public static KeyboardKind GetKeyboardType(KeyboardKind keyboardType) => keyboardType;

    /// <param name="msg">Null gives the field up as it is.</param>
    public void submit(string? msg)
    {
        if (m_input.Live())
        {
            if (msg is not null)
            {
                m_input.Value = msg;
                m_input.OnSubmit.Run();
            }
            m_input.IsSelected = false;
        }
    }

    protected override void Created()
    {
        m_input ??= Node.Get<TextInput>();
        Enabled = false;
    }

    protected override void Frame()
    {
        if (m_input is { IsSelected: true })
        {
            m_multiline = m_input.ReturnKey == ReturnKey.NewLine;
        }
    }

    /// <summary>What the console does with words that it does not allow.</summary>
    public enum TypeNGC
    {
        None, Mask, Clear
    }
}
