namespace wrap;

/// <summary>Last in, first out. An empty one gives null.</summary>
[Spare]
public sealed class Stack : List<object?>
{
    public void push(object? data) => Add(data);

    public object? pop()
    {
        if (empty())
        {
            return null;
        }
        object? last = this[^1];
        RemoveAt(Count - 1);
        return last;
    }

    public bool empty() => Count == 0;

    public int size() => Count;

    public void removeAllElements() => Clear();
}
