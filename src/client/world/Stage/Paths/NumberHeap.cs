namespace yxMobile;

/// <summary>Numbers of which the lowest comes out first. Several times as fast as a general queue, whose items and ranks lie apart.</summary>
internal sealed class NumberHeap
{
    /// <summary>Each number is at most as high as the four below it, which begin at four times its place plus 1.</summary>
    private long[] _numbers = new long[256];

    private int _count;

    public void Clear() => _count = 0;

    public void Add(long number)
    {
        if (_count == _numbers.Length)
        {
            Array.Resize(ref _numbers, 2 * _count);
        }
        int at = _count++;
        for (int above; at > 0 && number < _numbers[above = (at - 1) / 4]; at = above)
        {
            _numbers[at] = _numbers[above];
        }
        _numbers[at] = number;
    }

    /// <returns>False when it is empty.</returns>
    public bool TryTake(out long lowest)
    {
        lowest = _numbers[0];
        if (_count == 0)
        {
            return false;
        }
        long last = _numbers[--_count];
        int at = 0;
        for (int below = 1; below < _count; below = 4 * at + 1)
        {
            int least = below;
            for (int i = below + 1, end = Math.Min(below + 4, _count); i < end; i++)
            {
                least = _numbers[i] < _numbers[least] ? i : least;
            }
            if (last <= _numbers[least])
            {
                break;
            }
            _numbers[at] = _numbers[least];
            at = least;
        }
        _numbers[at] = last;
        return true;
    }
}
