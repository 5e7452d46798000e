namespace yxMobile;

public sealed partial class ZQDialogResult
{
    /// <summary>A button's place in this list is its number.</summary>
    public Node[] m_buttons = [];

    /// <summary>Has the focus while no button can.</summary>
    public ZQUIKeyNavigation? m_dummyKeyNavigation;

    /// <summary>The button that closed the dialog; -1 for none.</summary>
    public int m_selectedIndex = -1;

    public int SelectedIndex => m_selectedIndex;

    /// <returns>-1 when it is none of them.</returns>
    public int FindButtonIndex(Node? go) => go.Live() ? Array.IndexOf(m_buttons, go) : -1;

    /// <param name="defaultSelect">Keys begin here.</param>
    public void SetButtonLabel(int index, string text, bool defaultSelect)
    {
        if (!Has(index))
        {
            return;
        }
        if (m_buttons[index].GetBelow<Label>(true) is { } label)
        {
            ZQUITools.SetEnabled(label.Node.Get<ZQUILocaleText>(), false);
            if (Window is { } frame && frame.Answers.FindIndex(b => b.Node == m_buttons[index]) is >= 0 and var answer)
            {
                frame.SetAnswer(answer, text);
            }
            else
            {
                label.Text = text;
            }
        }
        if (defaultSelect)
        {
            SetKeyNavigationFocus(index);
        }
    }

    public void SetButtonEnable(int index, bool enabled)
    {
        if (Has(index) && m_buttons[index].Get<Button>() is { } button)
        {
            button.IsEnabled = enabled;
        }
    }

    public void DisableStartsSelected()
    {
        foreach (Node button in m_buttons)
        {
            if (button.Get<ZQUIKeyNavigation>() is { } way)
            {
                way.startsSelected = false;
            }
        }
    }

    /// <summary>A disabled button leaves the focus to the first that can have it.</summary>
    public void SetKeyNavigationFocus(int index)
    {
        if (!Has(index))
        {
            return;
        }
        ZQUIKeyNavigation? way = null;
        if (m_buttons[index].Get<Button>() is { } button)
        {
            way = button.IsEnabled ? m_buttons[index].Get<ZQUIKeyNavigation>()
                : Array.Find(m_buttons, static b => b.Get<ZQUIKeyNavigation>() is { CanFocus: true })?.Get<ZQUIKeyNavigation>();
        }
        if ((way ?? m_dummyKeyNavigation) is { } focus && focus.Live())
        {
            DisableStartsSelected();
            if (Window is not null)
            {
                Window.Focus.First = focus.Node;
            }
            focus.SetFocus();
        }
    }

    /// <summary>After the button's own handlers, which give the answer.</summary>
    protected override void Created()
    {
        for (int i = 0; i < m_buttons.Length; i++)
        {
            int index = i;
            m_buttons[i].Get<Button>()?.OnClick.Add(this, () =>
            {
                m_selectedIndex = index;
                if (m_isClosedToDestroy)
                {
                    Scene.Destroy(Node);
                }
            });
        }
    }

    private bool Has(int index) => index >= 0 && index < m_buttons.Length;
}
