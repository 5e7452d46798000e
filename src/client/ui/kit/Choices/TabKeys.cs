namespace Kit;

/// <summary>Beside a <see cref="TabBar"/>: Q and E, and a pad's shoulder buttons, go round the tabs from anywhere in the window.</summary>
public sealed class TabKeys : Behaviour
{
    private static readonly MultiKeyInput s_keys = new();

    /// <summary>For tabs of another kind: goes so many steps and returns the tab that is chosen then.</summary>
    public Func<int, Node>? Turn { get; init; }

    /// <summary>False while the shoulder buttons do something else in the window.</summary>
    public bool UsesPad { get; set; } = true;

    /// <summary>For a <see cref="KeyHintRow"/>.</summary>
    public static (DisplayKeyCode Key, string Text)[] Hints(string text) =>
        [(DisplayKeyCode.KEY_Q, ""), (DisplayKeyCode.KEY_E, text), (DisplayKeyCode.PAD_L1, ""), (DisplayKeyCode.PAD_R1, text)];

    protected override void Frame()
    {
        if (Node.GetAbove<FocusScope>() is not { IsTop: true } window || DropList.Open is not null)
        {
            return;
        }
        int step = Pressed(DisplayKeyCode.KEY_E, DisplayKeyCode.PAD_R1) - Pressed(DisplayKeyCode.KEY_Q, DisplayKeyCode.PAD_L1);
        if (step != 0)
        {
            window.First = (Turn ?? TurnBar)(step);
            ControlSounds.Play(CSEManager.JoyConSE.Change);
        }
    }

    private Node TurnBar(int step)
    {
        TabBar tabs = Node.Get<TabBar>()!;
        tabs.Chosen = (tabs.Chosen + step + tabs.Count) % tabs.Count;
        return tabs[tabs.Chosen].Ground.Node;
    }

    private int Pressed(DisplayKeyCode key, DisplayKeyCode button) => s_keys.oneCheckKey(key) || UsesPad && s_keys.oneCheckKey(button) ? 1 : 0;
}
