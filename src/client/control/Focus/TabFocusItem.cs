namespace yxMobile;

/// <summary>One region of a screen that a <see cref="TabFocusControl"/> can give the key focus to.</summary>
public sealed class TabFocusItem : Behaviour
{
    /// <summary>Left out, it is the nearest one above.</summary>
    public TabFocusControl? m_control;

    /// <summary>As a rule <see cref="OnChangeFocusRelayKeyNavigations"/>. Without it the control does not hear of changes either.</summary>
    public ChangeEvent? m_onChangeEvent;

    private bool m_isOn;

    public delegate void ChangeEvent(bool isOn);

    public int tabId { get; set; }

    public bool isStartSelected { get; set; }

    /// <summary>The tab can be used while this is shown; left out, its own node decides.</summary>
    public Node? CheckActiveObj { get; set; }

    public bool isActive => (CheckActiveObj ?? Node).ActiveInScene;

    public bool isOn
    {
        get => m_isOn;
        set
        {
            if (m_isOn != value)
            {
                m_isOn = value;
                OnChangeValue(value);
            }
        }
    }

    public void ClearTabFocus() => isOn = false;

    public void OnChangeValue(bool on)
    {
        if (m_onChangeEvent is not null)
        {
            m_control?.ChangeItem(this);
            m_onChangeEvent(on);
        }
    }

    public void OnChangeFocusRelayKeyNavigations(bool on)
    {
        if (on)
        {
            FocusKeyNavigations();
        }
        else
        {
            ClearKeyNavigations();
        }
    }

    public void FocusKeyNavigations()
    {
        List<ZQUIKeyNavigation> nodes = Navigations();
        nodes.ForEach(static node => node.Enabled = true);
        if (nodes.Find(static node => node.startsSelected) is { } first)
        {
            first.SetFocus();
            EventCamera.Scheme = Scheme.Controller;
        }
        else
        {
            nodes.FirstOrDefault()?.SetFocus();
        }
    }

    /// <summary>Hidden ones too: as they come back, the start of the region would take the focus from whatever window is open by then.</summary>
    public void ClearKeyNavigations()
    {
        foreach (ZQUIKeyNavigation node in Navigations())
        {
            node.Enabled = false;
            if (EventCamera.Hovered == node.Node)
            {
                EventCamera.Hovered = null;
                EventCamera.NavTarget = null;
            }
        }
    }

    protected override void Created() => m_control ??= Node.GetAbove<TabFocusControl>();

    protected override void TurnedOff() => ClearTabFocus();

    private List<ZQUIKeyNavigation> Navigations()
    {
        List<ZQUIKeyNavigation> nodes = [];
        Node.CollectBelow(nodes, inactiveToo: true);
        return nodes;
    }
}
