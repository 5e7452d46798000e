namespace Server;

/// <summary>All boxes of an account, and the list by which the client sees the prizes that wait in one of them.</summary>
public sealed class BoxShelf
{
    private const int ListType = 9, Capacity = 999999;

    private readonly PrizeBox[] _boxes = [.. BoxKind.All.Select(static kind => new PrizeBox(kind, DateTime.Today))];

    /// <summary>Of the box that the client looked into last.</summary>
    [NotKept]
    public Bag Shown { get; } = new(ListType, Capacity);

    public IReadOnlyList<PrizeBox> All => _boxes;

    /// <returns>Null when there is none of that name.</returns>
    public PrizeBox? Find(string id) => Array.Find(_boxes, box => box.Kind.Id == id);

    public void Show(PrizeBox box)
    {
        foreach (Item item in Shown.All.ToArray())
        {
            Shown.Remove(item);
        }

        box.Waiting.ForEach(Shown.Add);
    }

    /// <summary>New boxes, with everything in them again.</summary>
    public void Refill() => Replace(static _ => true, static old => old.Opened);

    /// <summary>
    /// In place of a box that has closed the next one opens. So it does in place of an empty one that opened when the clock was ahead. What waits in
    /// it stays.
    /// </summary>
    public void OpenNext(DateTimeOffset now) => Replace(old => old.Ends <= now || (old.Left == 0 && old.Opened > now), _ => now.LocalDateTime.Date);

    private void Replace(Predicate<PrizeBox> which, Func<PrizeBox, DateTimeOffset> opens)
    {
        for (int i = 0; i < _boxes.Length; i++)
        {
            PrizeBox old = _boxes[i];
            if (which(old))
            {
                _boxes[i] = new PrizeBox(old.Kind, opens(old)) { NotesRead = old.NotesRead, StorageNotesRead = old.StorageNotesRead };
                _boxes[i].Waiting.AddRange(old.Waiting);
            }
        }
    }
}
