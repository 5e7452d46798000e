namespace Widgets;

/// <summary>Handlers of one event, in the order of adding.</summary>
public sealed class Callbacks
{
}
