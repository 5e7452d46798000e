using static Wire.ProtocolIds;

namespace Server;

/// <summary>A list of items that the client keeps a copy of, in the order in which they came. It collects its changes until <see cref="Tell"/>.</summary>
/// <param name="listType">The client's number for the list: 1 for what a character carries.</param>
public sealed class Bag(int listType, int capacity)
{
    public const int Carried = 1;

    /// <summary>So many records keep a message well below the largest that the client takes.</summary>
    private const int RecordsInMessage = 50;

    // What a record does
    private const int End = 0, WholeItem = 1, Delete = 2, ClearList = 7, CheckSum = 11;

    private readonly List<Item> _all = [];

    /// <summary>Changes since the last <see cref="Tell"/>.</summary>
    [NotKept]
    private readonly List<Item> _untold = [];

    [NotKept]
    private int _session, _sent;

    public int Capacity { get; set; } = capacity;

    public IReadOnlyList<Item> All => _all;

    /// <summary>Null for a storage.</summary>
    public Character? Wearer { get; init; }

    /// <summary>What the wearer's present class has on.</summary>
    public IEnumerable<Item> OnBody => Wearer is { } me ? WornBy(me.Class) : [];

    /// <summary>Of what is worn, all that is not broken.</summary>
    public IEnumerable<Item> InUse => OnBody.Where(static item => !item.IsBroken);

    /// <exception cref="BadFieldException">It is not in this bag.</exception>
    public Item Find(long id) => _all.Find(item => item.Id == id) ?? throw Fields.Bad("item");

    public int CountOf(ItemKind kind) => _all.Where(item => item.Kind == kind).Sum(static item => item.Count);

    /// <returns>The new slots that so many more take once the stacks of their kind are full.</returns>
    public int SlotsFor(ItemKind kind, int count)
    {
        int room = _all.Where(item => item.Kind == kind).Sum(item => kind.Stack - item.Count);
        return (Math.Max(count - room, 0) + kind.Stack - 1) / kind.Stack;
    }

    /// <summary>Without a look at the capacity: features go through <see cref="Belongings.Grant"/>.</summary>
    public void Add(Item item)
    {
        _all.Add(item);
        Changed(item);
    }

    public void Remove(Item item)
    {
        _all.Remove(item);
        Changed(item);
    }

    public void Changed(Item item)
    {
        item.Version++;
        if (!_untold.Contains(item))
        {
            _untold.Add(item);
        }
    }

    /// <summary>One of the wearer's classes puts it on, and off what was in its place.</summary>
    /// <param name="job">Below 0 for the present class.</param>
    public void Wear(Item item, bool on, int job = -1)
    {
        job = job < 0 ? Wearer!.Class : job;
        foreach (Item other in WornBy(job).Where(other => other == item || on && other.Kind.Wear!.Slot == item.Kind.Wear!.Slot).ToArray())
        {
            other.WornBy &= ~(1 << job);
            Changed(other);
        }
        item.WornBy |= on ? 1 << job : 0;
        Changed(item);
    }

    /// <summary>Sends the whole list, which begins a new session of it.</summary>
    public void TellAll(Player player, int request = 0)
    {
        _untold.Clear();
        _session++;
        int first = 0;
        foreach (Item[] page in _all.Chunk(RecordsInMessage).DefaultIfEmpty([]))
        {
            bool clears = first == 0;
            int end = first + page.Length + (clears ? 1 : 0);
            player.Send(SV_SYNC_ITEMDATA_LIST_NOTIFY, to =>
            {
                Head(to, request)
                    .Medium("capacity", Capacity)
                    .Medium("items", _all.Count)
                    .Medium("first record", first)
                    .Medium("end of the records", end)
                    .Number("unused", 0);
                if (clears)
                {
                    to.Byte("operation", ClearList);
                }
                to.Each("items", page, Record);
            });
            first = end;
        }
    }

    /// <summary>Sends what has changed. Also without a change it sends: a window may wait for the list after its request.</summary>
    /// <param name="player">Null while the owner is away; the whole list goes out when it comes back.</param>
    public void Tell(Player? player, int request = 0)
    {
        if (_untold.Count > RecordsInMessage && player is not null)
        {
            TellAll(player, request);
            return;
        }
        player?.Send(SV_SYNC_ITEMDATA_OPERATION_NOTIFY, to => Head(to, request)
            .Each("changes", _untold, Record)
            .Byte("operation", CheckSum)
            .Block("check", check => check
                .Number("items", _all.Count)
                .Number("sum", _all.Sum(static item => item.Version)))
            .Byte("operation", End));
        _untold.Clear();
    }

    /// <summary>Writes records of things that nobody has yet.</summary>
    internal static void WriteApart(MessageWriter to, IEnumerable<ItemKind> kinds) => to
        .Each("items", kinds, static (each, kind) =>
        {
            each.Byte("operation", WholeItem).Long("item", kind.Id);
            ItemRecord.Write(each, new Item(kind.Id, kind) { Count = 1 });
        })
        .Byte("operation", End);

    private IEnumerable<Item> WornBy(int job) => _all.Where(item => (item.WornBy & (1 << job)) != 0);

    private MessageWriter Head(MessageWriter to, int request) => to
        .Number("unused", 0)
        .Byte("list", listType)
        .Number("request", request)
        .Number("session", _session)
        .Number("send counter", ++_sent)
        .Number("unused", 0);

    private void Record(MessageWriter to, Item item)
    {
        bool isThere = _all.Contains(item);
        to.Byte("operation", isThere ? WholeItem : Delete).Long("item", item.Id);
        if (isThere)
        {
            ItemRecord.Write(to, item, OnBody.Contains(item));
        }
    }
}
