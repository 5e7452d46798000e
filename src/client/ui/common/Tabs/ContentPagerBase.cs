namespace yxMobile;

/// <summary>Shows one of several pages; after the last comes the first.</summary>
public class ContentPagerBase : Behaviour
{
    public Node[] m_pages = [];

    private int _current, _count;
    private Action<int>? _changed;

    public int Current
    {
        get => _current;
        set
        {
            if (_count > 0)
            {
                _current = (value % _count + _count) % _count;
                for (int i = 0; i < m_pages.Length; i++)
                {
                    ZQUITools.SetObjActive(m_pages[i], i == _current);
                }
                _changed?.Invoke(_current);
            }
        }
    }

    /// <summary>As many as there are page nodes. The page stays.</summary>
    [Spare]
    public void Init() => Init(m_pages.Length);

    public void Init(int max) => _count = max;

    /// <param name="callback">Hears of each new page.</param>
    public void Init(int max, Action<int> callback) => (_count, _changed) = (max, callback);

    public void Next() => Current++;

    public void Previous() => Current--;
}
