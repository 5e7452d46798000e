namespace Widgets;

/// <summary>A choice list that opens below its widget.</summary>
public class DropList : Behaviour
{
    /// <summary>The one list that is open.</summary>
    public static DropList? Open { get; protected set; }

    public List<string> Items { get; } = [];

    /// <summary>Setting it runs <see cref="OnChange"/>.</summary>
    public string Value { get; set; } = "";

    public Callbacks OnChange { get; } = new();

    /// <summary>Opens the list.</summary>
    public virtual void Show() => NotBuilt.Yet();

    public void Close() => NotBuilt.Yet();
}
