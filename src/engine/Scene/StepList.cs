/*
 * Holds the behaviours of one step kind, sorted by StepOrder and then by Sequence. Add only queues
 * a behaviour; Run and Current merge the queue before they use the list, so one that is added
 * during a run waits for the next merge. The kind's bit in Listed is set while a behaviour is
 * queued or listed, which keeps it from being entered twice.
 */
namespace Engine;

/// <summary>Behaviours in the order of one step. Those that are off are skipped at once and dropped before the next run.</summary>
internal sealed class StepList(StepKinds kind)
{
    private static readonly Comparison<Behaviour> s_order = static (a, b) =>
        a.StepOrder != b.StepOrder ? a.StepOrder.CompareTo(b.StepOrder) : a.Sequence.CompareTo(b.Sequence);

    private readonly List<Behaviour> _items = [];
    private readonly List<Behaviour> _new = [];

    public void Add(Behaviour b)
    {
        bool wanted = kind == StepKinds.Started || (b.Kinds & kind) != 0;
        if (wanted && (b.Listed & kind) == 0)
        {
            b.Listed |= kind;
            _new.Add(b);
        }
    }

    /// <summary>For steps that are called one by one, by their own rules. Some may be off by now.</summary>
    public List<Behaviour> Current()
    {
        Merge();
        return _items;
    }

    /// <returns>True when any step ran.</returns>
    public bool Run()
    {
        Merge();
        bool any = false;
        for (int i = 0; i < _items.Count; i++)
        {
            Behaviour b = _items[i];
            // Tested again after the merge, since an earlier call in this run may have turned b
            // off.
            if (b.IsOn && (b.HasStarted || kind == StepKinds.Started))
            {
                Call(b);
                any = true;
            }
        }
        return any;
    }

    private void Call(Behaviour b)
    {
        try
        {
            switch (kind)
            {
                case StepKinds.Started:
                    // Set before the call, so that a Started that throws is not tried again.
                    b.HasStarted = true;
                    b.Started();
                    break;
                case StepKinds.Frame:
                    b.Frame();
                    break;
                case StepKinds.LateFrame:
                    b.LateFrame();
                    break;
                case StepKinds.FixedFrame:
                    b.FixedFrame();
                    break;
            }
        }
        catch (Exception e)
        {
            Log.Exception($"{b}.{kind}", e);
        }
    }

    private void Merge()
    {
        // Dropping entries keeps the order, so only new ones call for a sort.
        bool sort = _new.Count > 0;
        _items.AddRange(_new);
        _new.Clear();
        int kept = 0;
        for (int i = 0; i < _items.Count; i++)
        {
            Behaviour b = _items[i];
            if (b.IsOn && !(kind == StepKinds.Started && b.HasStarted))
            {
                _items[kept++] = b;
            }
            else
            {
                // Lets Add take the behaviour again later.
                b.Listed &= ~kind;
            }
        }
        _items.RemoveRange(kept, _items.Count - kept);
        if (sort)
        {
            _items.Sort(s_order);
        }
    }
}
