namespace Widgets;

/// <summary>Shows any number of items with a few rows: a row that leaves one end of the view comes back at the other with another item.</summary>
public class RecyclingList : Behaviour
{
}
