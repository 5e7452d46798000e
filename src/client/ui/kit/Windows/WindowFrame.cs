namespace Kit;

/// <summary>The parts that every window has. Made by <see cref="WindowFrames"/>.</summary>
public sealed class WindowFrame
{
    /// <summary>The root of the view.</summary>
    public required Node Root { get; init; }

    /// <summary>The column between the head and the footer.</summary>
    public required Flow Body { get; init; }

    /// <summary>The lowest row: hints first, then the buttons, the way on last. It takes no room while it is empty.</summary>
    public required Flow Footer { get; init; }

    /// <summary>A row at the right of the title, for money and counts. On a dialog it lies above the body.</summary>
    public required Flow Header { get; init; }

    /// <summary>Null on a dialog, like the two buttons.</summary>
    public Label? Title { get; init; }

    public Button? CloseButton { get; init; }

    public Button? BackButton { get; init; }

    /// <summary>The player wants to leave the window.</summary>
    public Callbacks OnClose { get; } = new();

    /// <summary>The player wants to go back to where the window was opened from.</summary>
    public Callbacks OnBack { get; } = new();

    public FocusScope Focus => Root.Get<FocusScope>()!;

    /// <summary>For a window whose pages need different room.</summary>
    public WindowSize Size
    {
        set => Root.Child("Window")!.Get<Flow>()!.Wide(value.Width).High(value.Height);
    }

    /// <summary>Shows the back button, which then gets Escape in place of the close button.</summary>
    public bool HasBack
    {
        get => BackButton?.Node.Active == true;
        set
        {
            BackButton?.Node.Active = value;
            CloseButton?.Node.Get<ClosingKeys>()!.Enabled = !value;
        }
    }
}
